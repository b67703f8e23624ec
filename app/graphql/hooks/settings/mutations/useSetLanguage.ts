import { delay } from 'es-toolkit/promise'
import { isRefusal } from '~/graphql/client/failurePhrase'
import { SET_LANGUAGE } from '~/graphql/gql/src/settings/mutation/setLanguage'
import { anyAnswer, sendChange, useChange } from '~/graphql/polyfill/useChange'

/**
 * Sets the member's own language, such as "en-US". Its phrases come with the next load of the settings. It can be set twice
 * without harm: where only the answer got lost, it is sent once more, or this page would go on in the old language.
 */
export const useSetLanguage = () => {
  const [setLanguage, state] = useChange(async (client, code: string) => {
    const send = () => sendChange(client, anyAnswer(SET_LANGUAGE), { code })
    try {
      return await send()
    } catch (failure) {
      if (isRefusal(failure)) throw failure
      await delay(1000)
      return send()
    }
  })
  return { setLanguage, ...state }
}
