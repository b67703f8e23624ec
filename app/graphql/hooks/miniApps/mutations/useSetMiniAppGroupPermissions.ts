/*
 * Sends the groups input as one mutation through `useChange`; the caller gets the server's answer,
 * and nothing here reads the app again.
 */
import type { MiniAppGroupsInput } from '~/graphql/gql/generated'
import { SET_MINI_APP_GROUP_PERMISSIONS } from '~/graphql/gql/src/miniApps/mutation/setMiniAppGroupPermissions'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

export function useSetMiniAppGroupPermissions() {
  const [setGroupPermissions, state] = useChange((client, input: MiniAppGroupsInput) =>
    sendChange(client, SET_MINI_APP_GROUP_PERMISSIONS, { input }),
  )
  return { setGroupPermissions, ...state }
}
