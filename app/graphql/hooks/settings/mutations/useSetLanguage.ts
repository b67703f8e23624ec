import { SET_LANGUAGE } from '~/graphql/gql/src/settings/mutation/setLanguage'
import { anyAnswer, sendChange, useChange } from '~/graphql/polyfill/useChange'

/** Sets the member's own language, such as "en-US". Its phrases come with the next load of the settings. */
export const useSetLanguage = () => {
  const [setLanguage, state] = useChange((client, code: string) =>
    sendChange(client, anyAnswer(SET_LANGUAGE), { code }),
  )
  return { setLanguage, ...state }
}
