import { SET_SHOW_HIDE_SETTING } from '~/graphql/gql/src/settings/mutation/setShowHideSetting'
import type { ShowHideRule } from '~/graphql/hooks/settings/query/useShowHideSetting'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'

export const useSetShowHideSetting = () => {
  const { stringifyJSON } = useStringifyJSON()
  const [setShowHideSetting, state] = useChange((client, { name, value }: { name: string; value: ShowHideRule }) =>
    sendChange(client, SET_SHOW_HIDE_SETTING, { input: { name, value: stringifyJSON(value) } }),
  )
  return { setShowHideSetting, ...state }
}
