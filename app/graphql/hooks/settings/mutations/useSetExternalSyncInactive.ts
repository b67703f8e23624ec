import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { SET_EXTERNAL_SYNC_INACTIVE } from '~/graphql/gql/src/settings/mutation/setExternalSyncInactive'

export const useSetExternalSyncInactive = ({ syncSettingId }: { syncSettingId: number }) => {
  const [mutate, { loading, error }] = useMutation(SET_EXTERNAL_SYNC_INACTIVE)
  const setExternalSyncInactive = useCallback(() => mutate({ variables: { syncSettingId } }), [mutate, syncSettingId])
  return { setExternalSyncInactive, loading, error }
}
