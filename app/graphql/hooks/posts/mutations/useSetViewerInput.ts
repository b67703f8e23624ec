import { useApolloClient } from '@apollo/client/react'
import { useCallback } from 'react'
import { SET_VIEWER_INPUT } from '~/graphql/gql/src/posts/mutation/setViewerInput'
import type { ResponseFilter } from '~/graphql/hooks/posts/query/viewerInputStats'
import { readStatsAgain } from '~/graphql/hooks/posts/query/viewerInputStats'
import { useMutationWithOptimisticResponse } from '~/graphql/polyfill/useMutationWithOptimisticResponse'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'

/** The reader's own answer to a post; with `isRecurringTemplateSaveType` also to all later events of the series. */
export function useSetViewerInput({ postId, formFieldId }: { postId: number; formFieldId?: number }) {
  const client = useApolloClient()
  const { stringifyJSON } = useStringifyJSON()
  const [mutate, { loading, error }] = useMutationWithOptimisticResponse(SET_VIEWER_INPUT)
  const setViewerInput = useCallback(
    async (answer: ResponseFilter, isRecurringTemplateSaveType = false) => {
      const value = stringifyJSON(answer)
      const result = await mutate({ variables: { input: { postId, formFieldId, value, isRecurringTemplateSaveType } } })
      if (result.data) void readStatsAgain(client, postId)
      return result
    },
    [client, mutate, stringifyJSON, postId, formFieldId],
  )
  return { setViewerInput, loading, error }
}
