/*
 * Switches one synchronisation off, the counterpart of `useSetExternalSyncActive`, with the id
 * likewise bound when the hook is called.
 */
import { SET_EXTERNAL_SYNC_INACTIVE } from '~/graphql/gql/src/settings/mutation/setExternalSyncInactive'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

export const useSetExternalSyncInactive = ({ syncSettingId }: { syncSettingId: number }) => {
  const [setExternalSyncInactive, state] = useChange((client) =>
    sendChange(client, SET_EXTERNAL_SYNC_INACTIVE, { syncSettingId }),
  )
  return { setExternalSyncInactive, ...state }
}
