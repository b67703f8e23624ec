import { clearSessionKeys, getCookie } from 'kits/session-native/keyStore'
import { deliverUnsavedWork } from 'kits/session-native/unsavedWork'
import { useState } from 'react'
import { getRestClient } from '~/_helpers/getRestClient'
import { useNativePushNotifications } from '~/mobile/useNativePushNotifications'
import { hasBothKeys, useSessionChange } from './sessionChange'

/** Returns an administrator who acts as another member to the own session; the page then starts anew. */
export function useSwitchBackUser() {
  const { deregisterDevice } = useNativePushNotifications()
  const goOnAs = useSessionChange()
  const [loading, setLoading] = useState(false)
  const [error, setError] = useState<Error>()

  const switchBackUser = async () => {
    setLoading(true)
    setError(undefined)
    try {
      await deliverUnsavedWork()
      await deregisterDevice()
      const query = new URLSearchParams({
        no_location_forward: '1',
        original_shared_key: `${getCookie('original_shared_key')}`,
        original_session_key: `${getCookie('original_session_key')}`,
      })
      const answer = await getRestClient().get(`/exit/1/sessions/0.json?${query}`)
      // Looked at before anything is removed, or both sessions would be lost.
      if (!hasBothKeys(answer)) throw new Error('There was an error trying to return to your own account.')
      clearSessionKeys()
      await goOnAs(answer)
    } catch (failure) {
      setError(failure as Error)
    }
    setLoading(false)
  }
  return { loading, error, switchBackUser }
}
