import { useApolloClient } from '@apollo/client/react'
import { useStore } from 'kits/react-tools/useStore'
import { leadBackToCopy } from 'kits/session-native/luggage'
import { closeStay } from 'kits/session-native/packing'
import { useSettings } from 'kits/settings-theme/settingsIndex'
import { useEffect, useRef } from 'react'
import { endActivity } from '~/_helpers/idle/activityElsewhere'
import { usePersistor } from '~/graphql/client/PersistorContext'
import { useNativePushNotifications } from '~/mobile/useNativePushNotifications'
import { useRootContext } from '~/Root/RootContext'
import { signOut } from './signOut'
import { setLogoutUrl, signOutProgress } from './signOutProgress'

/**
 * Signs the member out as soon as the screen that uses it is shown. With a `logoutUrl` it is for that screen to end with
 * `setLoggedIn(false)`. What a session that `hasEnded` by itself has left unsaved waits for the member.
 */
export function useLogout(hasEnded: boolean) {
  const { isLoggedIn, setLoggedIn } = useRootContext()
  const { deregisterDevice } = useNativePushNotifications()
  const client = useApolloClient()
  const persistor = usePersistor()
  const { settings, refetch } = useSettings()
  const progress = useStore(signOutProgress, (state) => state)

  useEffect(() => {
    if (!hasEnded) return
    leadBackToCopy()
    endActivity() // "Back" leads to no screen of the member's
    closeStay('over')
  }, [hasEnded])

  // React mounts twice in development: what is unsaved would be dropped before the server has it.
  const hasStarted = useRef(false)
  useEffect(() => {
    if (!isLoggedIn || hasStarted.current) return
    hasStarted.current = true
    void signOut(!hasEnded, { client, persistor, settings, refetch, deregisterDevice, setLoggedIn })
  }, [hasEnded, isLoggedIn, setLoggedIn, deregisterDevice, client, persistor, settings, refetch])

  return { isLoggedIn, setLoggedIn, setLogoutUrl, ...progress }
}
