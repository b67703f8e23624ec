import { SET_MINI_APP_GROUP_PERMISSIONS } from '~/graphql/gql/src/miniApps/mutation/setMiniAppGroupPermissions'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import type { MiniAppChoice } from '../query/useMiniAppById'

export function useSetMiniAppGroupPermissions() {
  const [setGroupPermissions, state] = useChange(
    (client, { accountId, miniAppId, groupIds }: MiniAppChoice & { groupIds: number[] }) =>
      sendChange(client, SET_MINI_APP_GROUP_PERMISSIONS, { input: { accountId, miniAppId, groupIds } }),
  )
  return { setGroupPermissions, ...state }
}
