import { clearSessionKeys, getCookie } from 'kits/session-native/keyStore'
import { getRestClient } from '~/_helpers/getRestClient'
import { hasBothKeys, type SessionChangeOptions, useSessionChange } from './sessionChange'

/** Returns an administrator who acts as another member to the own session; the page then starts anew. */
export function useSwitchBackUser(options?: SessionChangeOptions) {
  const { changeSession, loading, error } = useSessionChange(options)

  const switchBackUser = () =>
    changeSession(async () => {
      const query = new URLSearchParams({
        no_location_forward: '1',
        original_shared_key: `${getCookie('original_shared_key')}`,
        original_session_key: `${getCookie('original_session_key')}`,
      })
      const answer = await getRestClient().get(`/exit/1/sessions/0.json?${query}`)
      // Looked at before anything is removed, or both sessions would be lost.
      if (!hasBothKeys(answer)) throw new Error('There was an error trying to return to your own account.')
      clearSessionKeys()
      return answer
    })
  return { loading, error, switchBackUser }
}
