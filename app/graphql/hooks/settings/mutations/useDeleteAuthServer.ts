import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { DELETE_AUTH_SERVER } from '~/graphql/gql/src/settings/mutation/deleteAuthServer'

/** The server stays in the lists, marked as deleted. */
export const useDeleteAuthServer = ({ authServerId }: { authServerId: number }) => {
  const [mutate, { loading, error }] = useMutation(DELETE_AUTH_SERVER)
  const deleteAuthServer = useCallback(() => mutate({ variables: { authServerId } }), [mutate, authServerId])
  return { deleteAuthServer, loading, error }
}
