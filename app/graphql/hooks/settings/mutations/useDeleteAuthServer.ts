import { DELETE_AUTH_SERVER } from '~/graphql/gql/src/settings/mutation/deleteAuthServer'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

/** The server stays in the lists, marked as deleted. */
export const useDeleteAuthServer = ({ authServerId }: { authServerId: number }) => {
  const [deleteAuthServer, state] = useChange((client) => sendChange(client, DELETE_AUTH_SERVER, { authServerId }))
  return { deleteAuthServer, ...state }
}
