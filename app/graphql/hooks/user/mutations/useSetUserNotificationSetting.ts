import { useApolloClient, useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { SET_USER_NOTIFICATION_SETTING } from '~/graphql/gql/src/users/mutation/setUserNotificationSettings'
import { GET_USER_NOTIFICATIONS_SETTING } from '~/graphql/gql/src/users/query/getUserNotificationsSetting'

interface NotificationSetting {
  userId: number
  /** The name of one of the detail settings, or "global". */
  settingName: string
}
interface Change {
  settingType: 'email' | 'push'
  active: boolean
}

export function useSetUserNotificationSetting({ userId, settingName }: NotificationSetting) {
  const { cache } = useApolloClient()
  const [mutate, { loading, error }] = useMutation(SET_USER_NOTIFICATION_SETTING)
  const setUserNotificationSetting = useCallback(
    ({ settingType, active }: Change) => {
      const query = { query: GET_USER_NOTIFICATIONS_SETTING, variables: { userId }, optimistic: true }
      const settings = cache.readQuery(query)?.getUserNotificationSettings
      const detailSettings =
        settings?.detailSettings?.map((entry) =>
          entry.name === settingName ? { ...entry, [settingType]: active } : entry,
        ) ?? null
      mutate({
        variables: { input: { userId, settingName, settingType, active } },
        optimisticResponse: settings ? { setUserNotificationSetting: { ...settings, detailSettings } } : undefined,
      }).catch(() => {}) // `error` tells it
    },
    [mutate, cache, userId, settingName],
  )
  return { setUserNotificationSetting, loading, error }
}
