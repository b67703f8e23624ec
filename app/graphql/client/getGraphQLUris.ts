import type { AppSettings } from 'kits/settings-theme/settings/types'

interface GraphQLUris {
  wsUri: string
  uri: string
}

/**
 * Where the tenant's own GraphQL server is. The settings of a client that knows no tenant yet name none: they give bare
 * schemes, with which the client can be built and every operation fails.
 */
export function getGraphQLUris({ graphql_server: server, graphql_settings: settings }: AppSettings): GraphQLUris {
  if (!server && !settings) return { wsUri: 'wss://', uri: 'https://' }
  if (settings?.useServerless)
    return { wsUri: settings.wsUri ?? '', uri: (settings.useAppSync ? settings.appSyncUri : settings.uri) ?? '' }
  if (!server || !URL.canParse(server)) throw new Error('GraphQL endpoints not defined')
  const { protocol, host } = new URL(server)
  return { wsUri: `${protocol === 'http:' ? 'ws:' : 'wss:'}//${host}/graphql`, uri: `${protocol}//${host}` }
}

/** Whether a client built for these settings reaches anybody. */
export function namesGraphQLServer(appSettings: AppSettings): boolean {
  const { useAppSync, appSyncUri = '' } = appSettings.graphql_settings ?? {}
  try {
    const { uri } = getGraphQLUris(appSettings)
    return URL.canParse(useAppSync ? appSyncUri : uri)
  } catch {
    return false
  }
}
