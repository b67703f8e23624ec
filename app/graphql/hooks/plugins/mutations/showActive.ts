import type { ApolloCache } from '@apollo/client'

/** Shows a plugin as switched on or off. */
export const showActive = (pluginId: number, isActive: boolean) => (cache: ApolloCache) =>
  void cache.modify({
    id: cache.identify({ __typename: 'Plugin', id: pluginId, appId: 0 }),
    fields: { active: () => isActive },
  })
