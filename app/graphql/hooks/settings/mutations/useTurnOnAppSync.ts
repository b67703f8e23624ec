import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { TURN_ON_APP_SYNC } from '~/graphql/gql/src/settings/mutation/turnOnAppSync'

/** Changes the tenant's server only: clients follow with their next load of the settings. */
export const useTurnOnAppSync = () => {
  const [mutate, { loading, error }] = useMutation(TURN_ON_APP_SYNC)
  const turnOnAppSync = useCallback(() => mutate(), [mutate])
  return { turnOnAppSync, loading, error }
}
