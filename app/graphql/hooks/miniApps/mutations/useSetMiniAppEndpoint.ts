/*
 * Sends the endpoint input as one mutation and returns the call beside the state from `useChange`;
 * no list is refetched here.
 */
import type { MiniAppEndpointInput } from '~/graphql/gql/generated'
import { SET_MINI_APP_ENDPOINT } from '~/graphql/gql/src/miniApps/mutation/setMiniAppEndpoint'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

export function useSetMiniAppEndpoint() {
  const [setMiniAppEndpoint, state] = useChange((client, input: MiniAppEndpointInput) =>
    sendChange(client, SET_MINI_APP_ENDPOINT, { input }),
  )
  return { setMiniAppEndpoint, ...state }
}
