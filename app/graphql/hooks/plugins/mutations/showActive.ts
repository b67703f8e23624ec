import type { ApolloCache } from '@apollo/client'

/** Shows a plugin as switched on or off. */
export const showActive = (pluginId: number, isActive: boolean) => (cache: ApolloCache) =>
  void cache.modify({
    id: `Plugin:${pluginId}`,
    fields: { active: () => isActive },
  })
