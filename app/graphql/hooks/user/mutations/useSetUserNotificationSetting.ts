import type { ApolloCache } from '@apollo/client'
import { SET_USER_NOTIFICATION_SETTING } from '~/graphql/gql/src/users/mutation/setUserNotificationSettings'
import { GET_USER_NOTIFICATIONS_SETTING } from '~/graphql/gql/src/users/query/getUserNotificationsSetting'
import { changeInTurn } from '~/graphql/polyfill/inTurn'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

interface NotificationSetting {
  userId: number
  /** The name of one of the detail settings, or "global". */
  settingName: string
}
interface Change {
  settingType: 'email' | 'push'
  active: boolean
}

/** The switch of a kind shows its change at once, a global one when the server has answered. It rejects when refused. */
export function useSetUserNotificationSetting({ userId, settingName }: NotificationSetting) {
  const [setUserNotificationSetting, { loading, error }] = useChange((client, { settingType, active }: Change) => {
    const show = (cache: ApolloCache) =>
      void cache.updateQuery({ query: GET_USER_NOTIFICATIONS_SETTING, variables: { userId } }, (answer) => {
        const settings = answer?.getUserNotificationSettings
        if (!settings) return
        const detailSettings = settings.detailSettings?.map((entry) =>
          entry.name === settingName ? { ...entry, [settingType]: active } : entry,
        )
        return { getUserNotificationSettings: { ...settings, detailSettings: detailSettings ?? null } }
      })
    const input = { userId, settingName, settingType, active }
    return changeInTurn(client.cache, `notices of ${userId}`, show, () =>
      sendChange(client, SET_USER_NOTIFICATION_SETTING, { input }),
    )
  })
  return { setUserNotificationSetting, loading, error }
}
