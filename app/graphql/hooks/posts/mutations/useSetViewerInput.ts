import { useApolloClient } from '@apollo/client/react'
import { useCallback } from 'react'
import { SET_VIEWER_INPUT } from '~/graphql/gql/src/posts/mutation/setViewerInput'
import { GET_POST } from '~/graphql/gql/src/posts/query/getPost'
import { readWholePost } from '~/graphql/hooks/posts/query/readWholePost'
import type { PostDetails } from '~/graphql/hooks/posts/query/usePost'
import type { ResponseFilter } from '~/graphql/hooks/posts/query/viewerInputStats'
import { readStatsAgain } from '~/graphql/hooks/posts/query/viewerInputStats'
import { useMutationWithOptimisticResponse } from '~/graphql/polyfill/useMutationWithOptimisticResponse'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'

const ATTENDING = 'Attending'

/** The post as it will be. Whoever gives up a seat must not find the event full until the server has counted again. */
function withAnswer(post: PostDetails, answer: ResponseFilter): PostDetails {
  const name = 'viewer_input'
  const before = post.content?.form?.[name]?.value
  const seats = Number(answer === ATTENDING) - Number(before?.viewer_input === ATTENDING)
  const total_attending = Math.max(0, (before?.total_attending ?? 0) + seats)
  const value = { ...before, total_attending, viewer_input: answer }
  return { ...post, content: { ...post.content!, form: { ...post.content?.form, [name]: { name, value } } } }
}

/**
 * The reader's own answer to a post; with `isRecurringTemplateSaveType` also to all later events of the series. A refusal
 * is told here, and the result has no data then.
 */
export function useSetViewerInput({ postId, formFieldId }: { postId: number; formFieldId?: number }) {
  const client = useApolloClient()
  const { stringifyJSON } = useStringifyJSON()
  const [mutate, { loading, error }] = useMutationWithOptimisticResponse(SET_VIEWER_INPUT)
  const setViewerInput = useCallback(
    async (answer: ResponseFilter, isRecurringTemplateSaveType = false) => {
      const post = readWholePost(client, postId)
      const value = stringifyJSON(answer)
      const result = await mutate({
        variables: { input: { postId, formFieldId, value, isRecurringTemplateSaveType } },
        optimisticResponse: post?.content ? { setViewerInput: withAnswer(post, answer) } : undefined,
      })
      if (result.data?.setViewerInput) void readStatsAgain(client, postId)
      // somebody else may have taken the last seat
      else void client.query({ query: GET_POST, variables: { postId }, fetchPolicy: 'network-only' }).catch(() => {})
      return result
    },
    [client, mutate, stringifyJSON, postId, formFieldId],
  )
  return { setViewerInput, loading, error }
}
