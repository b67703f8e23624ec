import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { DELETE_EXTERNAL_SYNC } from '~/graphql/gql/src/settings/mutation/deleteExternalSync'

/** The synchronisation stays in the lists, marked as deleted. */
export const useDeleteExternalSync = ({ syncSettingId }: { syncSettingId: number }) => {
  const [mutate, { loading, error }] = useMutation(DELETE_EXTERNAL_SYNC)
  const deleteExternalSync = useCallback(() => mutate({ variables: { syncSettingId } }), [mutate, syncSettingId])
  return { deleteExternalSync, loading, error }
}
