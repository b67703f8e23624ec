/*
 * Creates a sign-in server from its settings, type and name, passing the settings through
 * `stringifyJSON` for the form the server takes.
 */
import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { CREATE_AUTH_SERVER } from '~/graphql/gql/src/settings/mutation/createAuthServer'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'

/** The new server is the last one of the answer. */
export const useCreateAuthServer = () => {
  const { stringifyJSON } = useStringifyJSON()
  const [mutate, { loading, error }] = useMutation(CREATE_AUTH_SERVER)
  // Keeps its identity between renders as long as `mutate` and `stringifyJSON` do, so effects may
  // depend on it.
  const createAuthServer = useCallback(
    ({ settings, type, name }: { settings: unknown; type: string; name: string }) =>
      mutate({ variables: { input: { settings: stringifyJSON(settings), type, name } } }),
    [mutate, stringifyJSON],
  )
  return { createAuthServer, loading, error }
}
