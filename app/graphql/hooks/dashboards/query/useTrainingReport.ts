/*
 * Takes the document and the room once, so that callers of the training reports give only an
 * email.
 */
import type { TypedDocumentNode } from '@apollo/client'
import type { GetTrainingDashboardReportQueryVariables } from '~/graphql/gql/generated'
import { useReport } from '~/graphql/polyfill/useReport'

/** The report on a room, or on the whole tenant for "0". */
export function useTrainingReport<Data>(
  document: TypedDocumentNode<Data, GetTrainingDashboardReportQueryVariables>,
  { roomId }: { roomId: string },
) {
  const { getReport, ...state } = useReport(document)
  return {
    ...state,
    // The room is turned into the number that the query wants: "15" goes out as 15.
    getReport: ({ email }: { email: string }) => getReport({ roomId: Number.parseInt(roomId, 10), email }),
  }
}
