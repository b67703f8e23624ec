import { SET_MINI_APP_ENDPOINT } from '~/graphql/gql/src/miniApps/mutation/setMiniAppEndpoint'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import type { MiniAppChoice } from '../query/useMiniAppById'

export function useSetMiniAppEndpoint() {
  const [setMiniAppEndpoint, state] = useChange(
    (client, { accountId, miniAppId, endpoint }: MiniAppChoice & { endpoint: string }) =>
      sendChange(client, SET_MINI_APP_ENDPOINT, { input: { accountId, miniAppId, endpoint } }),
  )
  return { setMiniAppEndpoint, ...state }
}
