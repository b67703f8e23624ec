/*
 * Checks which HTTP and websocket addresses come out of a tenant's settings, and which settings
 * are turned down with an error.
 */
import { expect, test } from 'vitest'
import { getGraphQLUris } from './getGraphQLUris'

const serverless = { useServerless: true, uri: 'https://own.example', wsUri: 'wss://news.example/graphql' }

// From a server address only scheme, host and port are kept: 8080 stays, path and query go. In the
// last row AppSync replaces the HTTP address alone.
test.each([
  [{}, 'https://', 'wss://'],
  [{ graphql_server: 'http://one.example:8080/path?x=1' }, 'http://one.example:8080', 'ws://one.example:8080/graphql'],
  [{ graphql_server: 'https://one.example' }, 'https://one.example', 'wss://one.example/graphql'],
  [{ graphql_server: 'https://one.example', graphql_settings: serverless }, serverless.uri, serverless.wsUri],
  [
    { graphql_settings: { ...serverless, useAppSync: true, appSyncUri: 'https://aws.example/graphql' } },
    'https://aws.example/graphql',
    serverless.wsUri,
  ],
])('%j', (settings, uri, wsUri) => {
  expect(getGraphQLUris({ vapp_id: 1, app_name: '', ...settings })).toEqual({ uri, wsUri })
})

// An empty object still counts as settings, so it gets no bare schemes; a host without a scheme
// can't be parsed as a URL.
test.each([{ graphql_settings: {} }, { graphql_server: 'one.example' }])('%j names no server', (settings) => {
  expect(() => getGraphQLUris({ vapp_id: 1, app_name: '', ...settings })).toThrow('GraphQL endpoints not defined')
})
