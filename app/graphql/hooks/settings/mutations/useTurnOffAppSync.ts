import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { TURN_OFF_APP_SYNC } from '~/graphql/gql/src/settings/mutation/turnOffAppSync'

/** Changes the tenant's server only: clients follow with their next load of the settings. */
export const useTurnOffAppSync = () => {
  const [mutate, { loading, error }] = useMutation(TURN_OFF_APP_SYNC)
  const turnOffAppSync = useCallback(() => mutate(), [mutate])
  return { turnOffAppSync, loading, error }
}
