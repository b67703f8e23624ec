import type { Store } from 'kits/react-tools/createStore'
import { useCallback } from 'react'
import { useDeletePost } from '~/graphql/hooks/posts/mutations/useDeletePost'
import { usePostListRefetchContext } from '~/graphql/hooks/posts/PostListRefetchContext'
import { useLazyPost } from '~/graphql/hooks/posts/query/useLazyPost'
import { postListKey } from '~/graphql/hooks/posts/query/usePostList'
import { answered, createRefusal } from '~/graphql/polyfill/useChange'
import { isOpenDraft } from './draftStates'
import type { PostContextState } from './PostContextState'

/**
 * Deletes the draft of the post that is being written, whose content stays in the editor. `goOn` says what becomes of
 * that, before anything is saved again. When the server refuses, all is as it was.
 */
export function useDeleteDraft(post: Pick<Store<PostContextState>, 'get'>) {
  const { deletePost } = useDeletePost()
  const { getPost } = useLazyPost('network-only')
  const setShouldRefetchPostList = usePostListRefetchContext()?.setShouldRefetchPostList
  return useCallback(
    (goOn: () => void) =>
      post.get().drafts.alone(async () => {
        const { saved, detachFromSaved } = post.get()
        if (saved) {
          const postId = saved.id
          // What was published or scheduled elsewhere meanwhile stays.
          if (isOpenDraft((await getPost({ postId })).getPost)) {
            const { deleted } = await answered(deletePost({ postId, onDeleted: detachFromSaved }))
            if (!deleted) throw createRefusal()
          } else detachFromSaved()
          setShouldRefetchPostList?.([{ key: postListKey({ type: 'drafts' }), shouldRefetch: true }])
        }
        goOn()
      }),
    [post, deletePost, getPost, setShouldRefetchPostList],
  )
}
