import type { Store } from 'kits/react-tools/createStore'
import { useCallback } from 'react'
import { useCancelScheduledPost } from '~/graphql/hooks/posts/mutations/useCancelScheduledPost'
import { isOpenDraft } from './PostContext/draftStates'
import type { PostContextState } from './PostContext/PostContextState'

/** Takes back the time at which a post is to come out. */
export function useBackToDraft(post: Pick<Store<PostContextState>, 'get'>) {
  const { cancelScheduledPost, loading } = useCancelScheduledPost()
  const makeDraft = useCallback(async () => {
    const { saved, lookUp } = post.get()
    try {
      await cancelScheduledPost(saved!.id)
    } catch (failure) {
      await lookUp() // only an answer may have got lost, be it that of an earlier press
      if (!isOpenDraft(post.get().saved)) throw failure
    }
  }, [post, cancelScheduledPost])
  return { makeDraft, loading }
}
