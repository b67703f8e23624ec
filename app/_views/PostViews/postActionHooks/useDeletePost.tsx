import { useHistory } from 'kits/router/AppRouter'
import { useCallback } from 'react'
import { usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { useRefetchPostLists } from '~/_components/Post/useRefetchPostLists'
import { PhraseError } from '~/_translate/PhraseError'
import { useDeletePost as useDeletion } from '~/graphql/hooks/posts/mutations/useDeletePost'
import { useRecurringEventsEnabled } from '~/graphql/hooks/settings/featureSwitches'
import { useSplitPaneOperations } from '~/navigation/SplitPane'
import { useCommentWriting } from '../Comments/GlobalCommentContext'
import type { PostAction } from './PostAction'
import { useConfirmation } from './useConfirmation'

/** Whoever shows the post learns from the cache that it has gone, and leaves it. */
export function useDeletePost({ post: { id: postId } }: PostAction) {
  const { deletePost } = useDeletion()
  const store = usePostContextStore()
  const areRecurringEventsEnabled = useRecurringEventsEnabled()
  const writing = useCommentWriting()
  const panes = useSplitPaneOperations()
  const history = useHistory()
  const refetchPostLists = useRefetchPostLists()
  const confirm = useConfirmation()

  const openDeletePostModal = useCallback(() => {
    const { pathname } = history.location
    const deleteOne = async (isRecurringTemplateSaveType = false) => {
      const onDeleted = () => writing?.leaveWithPost()
      const { data } = await deletePost({ postId, isRecurringTemplateSaveType, onDeleted })
      if (!data?.deletePost?.deleted) throw new PhraseError('post_not_deleted', 'The post could not be deleted.')
      if (history.location.pathname === pathname) panes?.setShowDetails(false) // else another post may stand there
    }
    const deleteAll = async () => {
      try {
        await deleteOne(true)
      } finally {
        refetchPostLists() // the other events have rows there, and may be gone even if the answer got lost
      }
      close()
    }
    const isRecurring = areRecurringEventsEnabled && store.get().recurringEvent.isRecurring
    const action = () => deleteOne()
    const close = isRecurring
      ? confirm({
          title: 'You’re deleting an event.',
          message: 'Do you want to delete all occurrences of this event, or only the selected occurrence?',
          buttonText: 'Delete only this event',
          action,
          thirdButtonText: 'Delete all',
          thirdAction: deleteAll,
        })
      : confirm({ title: 'Delete post', message: 'Please confirm that you want to delete this post.', action })
  }, [postId, deletePost, store, writing, areRecurringEventsEnabled, panes, history, refetchPostLists, confirm])
  return { openDeletePostModal }
}
