/*
 * Binds the report query to one group, so that callers give just the email address, and passes on
 * the state of `useReport`.
 */
import { GET_GROUP_REPORT } from '~/graphql/gql/src/groups/query/getGroupReport'
import { useReport } from '~/graphql/polyfill/useReport'

/** Has the report on a group mailed. */
export function useGroupReport({ groupId }: { groupId: number }) {
  const { getReport, ...state } = useReport(GET_GROUP_REPORT)
  return { ...state, getReport: ({ email }: { email: string }) => getReport({ groupId, email }) }
}
