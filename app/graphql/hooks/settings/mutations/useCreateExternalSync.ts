/*
 * Creates a synchronisation that belongs to an existing sign-in server, with its settings put into
 * the server's form first.
 */
import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { CREATE_EXTERNAL_SYNC } from '~/graphql/gql/src/settings/mutation/createExternalSync'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'

export const useCreateExternalSync = () => {
  const { stringifyJSON } = useStringifyJSON()
  const [mutate, { loading, error }] = useMutation(CREATE_EXTERNAL_SYNC)
  // `authServerId` comes with each call, not with the hook, because the server may be chosen late.
  const createExternalSync = useCallback(
    ({ settings, type, authServerId }: { settings: unknown; type: string; authServerId: number }) =>
      mutate({ variables: { input: { settings: stringifyJSON(settings), type, authServerId } } }),
    [mutate, stringifyJSON],
  )
  return { createExternalSync, loading, error }
}
