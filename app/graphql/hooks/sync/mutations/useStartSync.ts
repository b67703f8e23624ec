import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { START_SYNC } from '~/graphql/gql/src/sync/mutations/startSync'

export const useStartSync = ({ syncSettingId }: { syncSettingId: number }) => {
  const [mutate, { loading, error, data }] = useMutation(START_SYNC)
  const startSync = useCallback(() => mutate({ variables: { syncSettingId } }), [mutate, syncSettingId])
  return { startSync, loading, error, data: data?.startSync }
}
