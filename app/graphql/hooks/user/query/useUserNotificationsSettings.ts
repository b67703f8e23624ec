import { useQuery } from '@apollo/client/react'
import { GET_USER_NOTIFICATIONS_SETTING } from '~/graphql/gql/src/users/query/getUserNotificationsSetting'

/** Which notices reach a member by mail and by push message. */
export function useUserNotificationsSettings({ userId }: { userId: number }) {
  const { loading, error, data, refetch } = useQuery(GET_USER_NOTIFICATIONS_SETTING, {
    variables: { userId },
    fetchPolicy: 'cache-and-network',
  })
  return { loading, error, data: data?.getUserNotificationSettings ?? undefined, refetch }
}
