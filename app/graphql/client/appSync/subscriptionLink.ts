import { ApolloLink } from '@apollo/client'
import { GraphQLWsLink } from '@apollo/client/link/subscriptions'
import { openTransport } from '../websocket/transports'
import { appSyncSocket } from './AppSyncSocket'

/** AppSync has a host for news beside that for questions; under a tenant's own domain it is a path. */
export function realtimeAddress(appSyncUri: string): string {
  const address = new URL(appSyncUri)
  address.protocol = address.protocol === 'http:' ? 'ws:' : 'wss:'
  if (address.host.includes('appsync-api')) address.host = address.host.replace('appsync-api', 'appsync-realtime-api')
  else address.pathname += '/realtime'
  return address.href
}

export function subscriptionLink(appSyncUri: string, apiKey: string): ApolloLink {
  const { host } = new URL(appSyncUri)
  const client = openTransport({
    url: realtimeAddress(appSyncUri),
    webSocketImpl: appSyncSocket({ host, 'x-api-key': apiKey }),
  })
  const authorize = new ApolloLink((operation, forward) => {
    operation.extensions.authorization = { ...operation.getContext().headers, host }
    return forward(operation)
  })
  return ApolloLink.from([authorize, new GraphQLWsLink(client)])
}
