import type { TypedDocumentNode } from '@apollo/client'
import { useCallback } from 'react'
import type { GetTrainingDashboardReportQueryVariables } from '~/graphql/gql/generated'
import { useReport } from '~/graphql/polyfill/useReport'

/** The report on a room, or on the whole tenant for "0". */
export function useTrainingReport<Data>(
  document: TypedDocumentNode<Data, GetTrainingDashboardReportQueryVariables>,
  { roomId }: { roomId: string },
) {
  const { getReport: ask, ...state } = useReport(document)
  const getReport = useCallback(
    ({ email }: { email: string }) => ask({ roomId: Number.parseInt(roomId, 10), email }),
    [ask, roomId],
  )
  return { ...state, getReport }
}
