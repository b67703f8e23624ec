/*
 * Asks for confirmation, deletes a post or a recurring event with its later occurrences, then
 * tidies up what showed it. The buttons of the question call deletePosts, which hands deleteOnce a
 * way to send the mutation, a way to look the post up again and a step for when it has gone. That
 * step updates the cache, while hiding the detail pane waits until the deletion has succeeded.
 */
import type { ApolloClient } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useHistory } from 'kits/router/AppRouter'
import { useCallback } from 'react'
import { usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { useRefetchPostLists } from '~/_components/Post/useRefetchPostLists'
import { isReadRefused } from '~/graphql/client/failurePhrase'
import { GET_POST } from '~/graphql/gql/src/posts/query/getPost'
import { useDeletePost as useDeletion } from '~/graphql/hooks/posts/mutations/useDeletePost'
import { noteDeletedPost } from '~/graphql/hooks/posts/query/useDeletedPosts'
import { useRecurringEventsEnabled } from '~/graphql/hooks/settings/featureSwitches'
import { deleteOnce } from '~/graphql/polyfill/deleteOnce'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { answered } from '~/graphql/polyfill/useChange'
import { useSplitPaneOperations } from '~/navigation/SplitPane'
import { useCommentWriting } from '../Comments/GlobalCommentContext'
import type { PostAction } from './PostAction'
import { useConfirmation } from './useConfirmation'

/** Some servers refuse to show what is deleted. */
async function findPost(client: ApolloClient, postId: number) {
  try {
    // past the cache, which learns of it last
    const question = { query: GET_POST, variables: { postId }, fetchPolicy: 'no-cache' } as const
    return (await readAnew(client, question)).data?.getPost
  } catch (failure) {
    // A refusal gives undefined, the same result as an answer without data. Other failures, such
    // as a lost connection, are thrown on, so they don't pass for a missing post.
    if (isReadRefused(failure)) return undefined
    throw failure
  }
}

/** Whoever shows the post learns from the cache that it has gone, and leaves it. */
export function useDeletePost({ post: { id: postId } }: PostAction) {
  const client = useApolloClient()
  const { deletePost } = useDeletion()
  const store = usePostContextStore()
  const areRecurringEventsEnabled = useRecurringEventsEnabled()
  const writing = useCommentWriting()
  const panes = useSplitPaneOperations()
  const history = useHistory()
  const refetchPostLists = useRefetchPostLists()
  const confirm = useConfirmation()

  const openDeletePostModal = useCallback(() => {
    // Kept from the moment of asking, to be compared with the path once the deletion has ended.
    const { pathname } = history.location
    const deletePosts = async (isRecurringTemplateSaveType: boolean) => {
      let isAwaited = true
      const onDeleted = () => writing?.leaveWithPost()
      // The two scopes have different keys: for post 12 they are 'post 12' and 'post 12 and all
      // later ones'.
      const deletion = deleteOnce(client, `post ${postId}${isRecurringTemplateSaveType ? ' and all later ones' : ''}`, {
        send: () =>
          answered(deletePost({ postId, isRecurringTemplateSaveType, onDeleted }), ({ deleted }) => !!deleted),
        find: () => findPost(client, postId),
        onGone() {
          if (isAwaited) onDeleted() // else they may have written more since they read of a failure
          noteDeletedPost(client.cache, postId)
          if (!isRecurringTemplateSaveType) return
          refetchPostLists() // the other events have rows there
          // Assigned further down, but set by the time a button can start this.
          close()
        },
      })
      // The flag drops on success and failure alike. A failure is thrown on from here, so the pane
      // below keeps showing the post and the dialog gets the reason.
      await deletion.finally(() => (isAwaited = false))
      if (history.location.pathname === pathname) panes?.setShowDetails(false) // else another post may stand there
    }
    // Read at the moment of asking. With the feature switched off, even a recurring event gets the
    // plain question, and its one button passes false for the later occurrences.
    const isRecurring = areRecurringEventsEnabled && store.get().recurringEvent.isRecurring
    const action = () => deletePosts(false)
    const close = isRecurring
      ? confirm({
          title: 'You’re deleting an event.',
          message: 'Do you want to delete all occurrences of this event, or only the selected occurrence?',
          buttonText: 'Delete only this event',
          action,
          thirdButtonText: 'Delete all',
          thirdAction: () => deletePosts(true),
        })
      : confirm({ title: 'Delete post', message: 'Please confirm that you want to delete this post.', action })
  }, [client, postId, deletePost, store, writing, areRecurringEventsEnabled, panes, history, refetchPostLists, confirm])
  return { openDeletePostModal }
}
