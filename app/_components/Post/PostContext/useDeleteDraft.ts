import type { Store } from 'kits/react-tools/createStore'
import { useCallback } from 'react'
import { useDeletePost } from '~/graphql/hooks/posts/mutations/useDeletePost'
import { usePostListRefetchContext } from '~/graphql/hooks/posts/PostListRefetchContext'
import { postListKey } from '~/graphql/hooks/posts/query/usePostList'
import type { PostContextState } from './PostContextState'

/**
 * Deletes the draft of the post that is being written, whose content stays in the editor. When the server refuses, it
 * fails and saving goes on; else nothing is saved until the caller has the queue `resume`, and the drawer closes without
 * a question.
 */
export function useDeleteDraft(post: Pick<Store<PostContextState>, 'get'>) {
  const { deletePost } = useDeletePost()
  const setShouldRefetchPostList = usePostListRefetchContext()?.setShouldRefetchPostList
  return useCallback(async () => {
    const { drafts, detachFromSaved } = post.get()
    await drafts.stop()
    const { saved } = post.get()
    // What was published or scheduled elsewhere meanwhile stays.
    if (!saved?.draft) return detachFromSaved()
    try {
      await deletePost({ postId: saved.id, onDeleted: detachFromSaved })
    } catch (failure) {
      drafts.resume()
      throw failure
    }
    setShouldRefetchPostList?.([{ key: postListKey({ type: 'drafts' }), shouldRefetch: true }])
  }, [post, deletePost, setShouldRefetchPostList])
}
