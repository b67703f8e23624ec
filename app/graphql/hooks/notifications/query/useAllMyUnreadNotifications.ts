import { useQuery } from '@apollo/client/react'
import { secondTry } from '~/graphql/client/secondTryLink'
import { GET_ALL_MY_UNREAD_NOTIFICATIONS } from '~/graphql/gql/src/notifications/query/getAllMyUnreadNotifications'

/** Unread counts by menu entry: "l42" for room 42, "vh" for home, "vpp" for private posts, "vnf" for notifications. */
export type UnreadCounts = Readonly<Record<string, number>>

const none: UnreadCounts = {}

export function useAllMyUnreadNotifications() {
  const { loading, error, data, refetch } = useQuery(GET_ALL_MY_UNREAD_NOTIFICATIONS, {
    fetchPolicy: 'network-only',
    context: secondTry, // without an answer the menu tells of nothing new
  })
  const counts: UnreadCounts = data?.getAllMyUnreadNotifications ?? none
  return { loading, error, data: counts, refetch }
}
