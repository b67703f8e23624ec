import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { SET_EXTERNAL_SYNC_ACTIVE } from '~/graphql/gql/src/settings/mutation/setExternalSyncActive'

export const useSetExternalSyncActive = ({ syncSettingId }: { syncSettingId: number }) => {
  const [mutate, { loading, error }] = useMutation(SET_EXTERNAL_SYNC_ACTIVE)
  const setExternalSyncActive = useCallback(() => mutate({ variables: { syncSettingId } }), [mutate, syncSettingId])
  return { setExternalSyncActive, loading, error }
}
