import { useApolloClient } from '@apollo/client/react'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useCallback, useEffect, useRef } from 'react'
import type { UserOnlineNotificationSubscription } from '~/graphql/gql/generated'
import { USER_ONLINE_NOTIFICATION } from '~/graphql/gql/src/users/subscription/userOnlineNotification'

/** Follows each registered member once, however many ask for it, until the caller is gone. */
export function useRegisterUser(onReport: (event: UserOnlineNotificationSubscription) => void) {
  const { vapp_id: appId } = useAppSettings()
  const client = useApolloClient()
  const followed = useRef(new Map<number, { unsubscribe: () => void }>())

  const registerUser = useCallback(
    (userId: number) => {
      if (followed.current.has(userId)) return
      const events = client.subscribe({
        query: USER_ONLINE_NOTIFICATION,
        variables: { appId, userId },
        fetchPolicy: 'no-cache', // a report has no id, and each write to the cache would wake every query
      })
      followed.current.set(
        userId,
        events.subscribe(({ data, error }) => {
          if (data) onReport(data)
          if (error) console.error('OnlinePresenceContext registerUser error', error.message)
        }),
      )
    },
    [client, appId, onReport],
  )

  // biome-ignore lint/correctness/useExhaustiveDependencies: another `registerUser` starts anew
  useEffect(() => {
    const { current } = followed
    return () => {
      for (const subscription of current.values()) subscription.unsubscribe()
      current.clear()
    }
  }, [registerUser])

  return registerUser
}
