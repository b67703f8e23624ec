/*
 * Stores a named show-or-hide rule, its value put into the server's form first. A refusal is
 * simply passed on; after any other failure the rules are also read anew in the background, since
 * the outcome is unknown.
 */
import { isRefusal } from '~/graphql/client/failurePhrase'
import { SET_SHOW_HIDE_SETTING } from '~/graphql/gql/src/settings/mutation/setShowHideSetting'
import { GET_SHOW_HIDE_SETTINGS } from '~/graphql/gql/src/settings/query/getShowHideSettings'
import type { ShowHideRule } from '~/graphql/hooks/settings/query/useShowHideSetting'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { untilAnswered } from '~/graphql/polyfill/untilAnswered'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'

export const useSetShowHideSetting = () => {
  const { stringifyJSON } = useStringifyJSON()
  const [setShowHideSetting, state] = useChange(
    async (client, { name, value }: { name: string; value: ShowHideRule }) => {
      try {
        return await sendChange(client, SET_SHOW_HIDE_SETTING, { input: { name, value: stringifyJSON(value) } })
      } catch (failure) {
        // It may be stored. The frame goes by the rules, whatever screen is open by then.
        if (!isRefusal(failure))
          untilAnswered(() => readAnew(client, { query: GET_SHOW_HIDE_SETTINGS, variables: {} })).catch(() => {})
        // Thrown without waiting for that reading, so the caller hears of the failure at once; the
        // reading's own failure is swallowed.
        throw failure
      }
    },
  )
  return { setShowHideSetting, ...state }
}
