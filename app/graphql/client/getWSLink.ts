import type { ApolloLink } from '@apollo/client'
import { GraphQLWsLink } from '@apollo/client/link/subscriptions'
import type { AppSettings } from 'kits/settings-theme/settings/types'
import { getGraphQLUris } from './getGraphQLUris'
import { injectUserAgentToAuthHeaders } from './injectUserAgentToAuthHeaders'
import { unreachableLink } from './unreachableLink'
import { GraphQLSocket } from './websocket/GraphQLSocket'
import { closeTransports, openTransport } from './websocket/transports'

export interface LinkOptions {
  appSettings: AppSettings
  /** Exchanges the way to the server under a client that goes on. */
  updateLinksOnly?: boolean
}

/** Closes the websockets so far. The new one opens and closes with its operations, so it never outlives a session. */
export function getWSLink({ appSettings, updateLinksOnly }: LinkOptions): { wsLink: ApolloLink; uri: string } {
  const { wsUri, uri } = getGraphQLUris(appSettings)
  closeTransports()
  if (updateLinksOnly) console.log('new wsURI', wsUri)
  if (!URL.canParse(wsUri)) return { wsLink: unreachableLink, uri }
  const wsClient = openTransport({
    url: wsUri,
    webSocketImpl: GraphQLSocket,
    connectionParams: injectUserAgentToAuthHeaders,
  })
  return { wsLink: new GraphQLWsLink(wsClient), uri }
}
