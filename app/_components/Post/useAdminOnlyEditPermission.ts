import { PluginType, usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { AdminLevel } from '~/types/typesIndex'

/**
 * Leaves the editing of posts to a few. `adminOnlyACL` tells whether the member is one of them; without a value all the
 * usual rules hold, unless it is `loading`: nobody knows yet.
 */
export function useAdminOnlyEditPermission() {
  const { data: user } = useUser()
  const { data: plugins, loading, error } = usePlugins({ type: PluginType.AdminOnlyEditPermissions })
  const [plugin] = plugins
  if (!user || loading || error || !plugin) return { loading, adminOnlyACL: undefined }
  const names: unknown = plugin.typeSpecificProps
  const isNamed = Array.isArray(names) && names.includes(user.username)
  return { loading, adminOnlyACL: user.adminLevel === AdminLevel.super || isNamed }
}
