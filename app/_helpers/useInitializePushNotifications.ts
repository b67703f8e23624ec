import { nativeShell } from 'kits/session-native/nativeShell'
import { useEffect, useEffectEvent } from 'react'
import { useNativePushNotifications } from '~/mobile/useNativePushNotifications'
import { askForNotifications } from './requestNotificationPermission'

/** Lets news reach the member from now on: by the phone's push service, or as notifications of the browser. */
export function useInitializePushNotifications() {
  const { initializeNativePushNotifications } = useNativePushNotifications()
  const start = useEffectEvent(() => {
    if (!nativeShell().push) return askForNotifications()
    initializeNativePushNotifications()
  })
  useEffect(() => start(), [])
}
