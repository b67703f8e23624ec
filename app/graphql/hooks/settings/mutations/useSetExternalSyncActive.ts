/*
 * Switches one synchronisation on; the id is bound by the hook, so the returned function needs no
 * input for it.
 */
import { SET_EXTERNAL_SYNC_ACTIVE } from '~/graphql/gql/src/settings/mutation/setExternalSyncActive'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

export const useSetExternalSyncActive = ({ syncSettingId }: { syncSettingId: number }) => {
  const [setExternalSyncActive, state] = useChange((client) =>
    sendChange(client, SET_EXTERNAL_SYNC_ACTIVE, { syncSettingId }),
  )
  return { setExternalSyncActive, ...state }
}
