/*
 * Saves a synchronisation's settings together with the sign-in server it uses.
 */
import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { UPDATE_EXTERNAL_SYNC_SETTINGS } from '~/graphql/gql/src/settings/mutation/updateExternalSyncSettings'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'

export const useUpdateExternalSyncSettings = ({ syncSettingId }: { syncSettingId: number }) => {
  const { stringifyJSON } = useStringifyJSON()
  const [mutate, { loading, error }] = useMutation(UPDATE_EXTERNAL_SYNC_SETTINGS)
  // The synchronisation is fixed by the hook, the sign-in server by the call, so one call can move
  // it to another server.
  const updateExternalSyncSettings = useCallback(
    ({ settings, authServerId }: { settings: unknown; authServerId: number }) =>
      mutate({ variables: { input: { settings: stringifyJSON(settings), syncSettingId, authServerId } } }),
    [mutate, stringifyJSON, syncSettingId],
  )
  return { updateExternalSyncSettings, loading, error }
}
