import type { AddressInfo } from 'node:net'
import { ApolloClient, gql, InMemoryCache } from '@apollo/client'
import { expect, test, vi } from 'vitest'
import { WebSocketServer } from 'ws'
import { closeTransports } from '../websocket/transports'
import { realtimeAddress, subscriptionLink } from './subscriptionLink'

test.each([
  [
    'https://x1.appsync-api.eu-west-1.amazonaws.com/graphql',
    'wss://x1.appsync-realtime-api.eu-west-1.amazonaws.com/graphql',
  ],
  ['https://data.tenant.example/graphql', 'wss://data.tenant.example/graphql/realtime'],
  ['http://localhost:8080/appsync/graphql', 'ws://localhost:8080/appsync/graphql/realtime'],
])('the news of %s come from %s', (uri, expected) => expect(realtimeAddress(uri)).toBe(expected))

test('a connection that has gone silent is replaced', async () => {
  const server = new WebSocketServer({ port: 0, handleProtocols: () => 'graphql-ws' })
  const received: string[] = []
  server.on('connection', (socket) => {
    socket.on('message', (text) => {
      const { type } = JSON.parse(text.toString())
      received.push(type)
      if (type === 'connection_init')
        socket.send(JSON.stringify({ type: 'connection_ack', payload: { connectionTimeoutMs: 100 } }))
    })
  })
  const link = subscriptionLink(`http://localhost:${(server.address() as AddressInfo).port}/graphql`, 'key')
  new ApolloClient({ cache: new InMemoryCache(), link }).subscribe({ query: gql`subscription { news }` }).subscribe({})
  await vi.waitFor(
    () => expect(received.slice(0, 4)).toEqual(['connection_init', 'start', 'connection_init', 'start']),
    3000,
  )
  closeTransports()
  server.close()
})
