import type { TypedDocumentNode } from '@apollo/client'
import { useCallback } from 'react'
import type { GetTrainingDashboardReportQueryVariables } from '~/graphql/gql/generated'
import { useLazyQuery } from '~/graphql/polyfill/useLazyQuery'

/** Has the report mailed: on a room, or on the whole tenant for "0". A cached answer would send no mail. */
export function useTrainingReport<Data>(
  document: TypedDocumentNode<Data, GetTrainingDashboardReportQueryVariables>,
  { roomId }: { roomId: string },
) {
  const [run, { loading, error }] = useLazyQuery(document, { fetchPolicy: 'network-only' })
  const getReport = useCallback(
    async ({ email }: { email: string }) => {
      await run({ variables: { input: { roomId: Number.parseInt(roomId, 10), email } } })
      return true
    },
    [run, roomId],
  )
  return { getReport, loading, error }
}
