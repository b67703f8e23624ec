import { DELETE_EXTERNAL_SYNC } from '~/graphql/gql/src/settings/mutation/deleteExternalSync'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

/** The synchronisation stays in the lists, marked as deleted. */
export const useDeleteExternalSync = ({ syncSettingId }: { syncSettingId: number }) => {
  const [deleteExternalSync, state] = useChange((client) => sendChange(client, DELETE_EXTERNAL_SYNC, { syncSettingId }))
  return { deleteExternalSync, ...state }
}
