/*
 * Replaces the settings, name and type of the sign-in server whose id the hook was given.
 */
import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { UPDATE_AUTH_SERVER_SETTINGS } from '~/graphql/gql/src/settings/mutation/updateAuthServerSettings'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'

export const useUpdateAuthServerSettings = ({ authServerId }: { authServerId: number }) => {
  const { stringifyJSON } = useStringifyJSON()
  const [mutate, { loading, error }] = useMutation(UPDATE_AUTH_SERVER_SETTINGS)
  // `authServerId` is among the dependencies, or a component that moves on to another server would
  // still change the previous one.
  const updateAuthServerSettings = useCallback(
    ({ settings, name, type }: { settings: unknown; name: string; type: string }) =>
      mutate({ variables: { input: { settings: stringifyJSON(settings), authServerId, name, type } } }),
    [mutate, stringifyJSON, authServerId],
  )
  return { updateAuthServerSettings, loading, error }
}
