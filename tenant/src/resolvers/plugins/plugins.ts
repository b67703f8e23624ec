import { isPlainObject, pick, sortKeys } from 'es-toolkit'
import { GraphQLError } from 'graphql'
import type { Caller, TenantContext } from '../../context.ts'
import { pluginLink } from '../../data/menu.ts'
import { createPlugin, type Plugin } from '../../data/plugins.ts'
import { checkAccount } from '../accountRights.ts'
import { pluginFor, pluginForAdministrators, pluginsFor } from './pluginAccess.ts'

type Input = Partial<Pick<Plugin, 'label' | 'type' | 'options' | 'acl'>>
type OfPlugin = { pluginId: number }

export const plugins = ({ data, events }: TenantContext) => {
  const checkAdministrator = (userId: number) => checkAccount(data, userId, userId, 'app')
  /** Everybody is told; whom the plugin isn't for only hears which it is. */
  const change =
    <Arguments>(make: (given: Arguments) => Plugin) =>
    (given: Arguments, { userId }: Caller) => {
      checkAdministrator(userId)
      const plugin = make(given)
      const appId = data.appSettings.vapp_id
      events.publish('pluginUpdated', { appId }, (_: unknown, listener: Caller) =>
        pluginsFor(data, listener.userId).includes(plugin)
          ? pluginFor(data, plugin, listener.userId)
          : { ...pick(plugin, ['id', 'active', 'deleted']), appId },
      )
      return pluginForAdministrators(data, plugin)
    }
  function find(pluginId: number) {
    const plugin = data.plugins.find(({ id, deleted }) => id === pluginId && !deleted)
    if (!plugin) throw new GraphQLError('There is no such plugin')
    return plugin
  }
  function write(plugin: Plugin, { options = plugin.options, acl, ...values }: Input) {
    // The database keeps the keys of a record in an order of its own.
    const stored = isPlainObject(options) ? sortKeys(options) : options
    return Object.assign(
      plugin,
      values,
      { options: stored, typeSpecificProps: stored ?? {} },
      acl && { acl: { ...plugin.acl, ...acl } },
    )
  }

  return {
    getPlugins: (_: unknown, { userId }: Caller) =>
      pluginsFor(data, userId).map((plugin) => pluginFor(data, plugin, userId)),
    getAllPlugins(_: unknown, { userId }: Caller) {
      checkAdministrator(userId)
      return data.plugins.map((plugin) => pluginForAdministrators(data, plugin))
    },

    createPlugin: change(({ input }: { input: Input }) => {
      const plugin = createPlugin(Math.max(0, ...data.plugins.map(({ id }) => id)) + 1, input.type ?? '')
      data.plugins.push(plugin)
      if (plugin.type === 'MenuLink') {
        const entry = pluginLink(plugin.id)
        data.menu.menuItems[entry.id] = entry
        data.menu.menuItems.apps?.children?.push(entry.id)
      }
      return write(plugin, input)
    }),
    updatePlugin: change(({ input: { pluginId, ...input } }: { input: Input & OfPlugin }) =>
      write(find(pluginId), input),
    ),
    deletePlugin: change(({ pluginId }: OfPlugin) => Object.assign(find(pluginId), { deleted: true })),
    setPluginActive: change(({ pluginId }: OfPlugin) => Object.assign(find(pluginId), { active: true })),
    setPluginInactive: change(({ pluginId }: OfPlugin) => Object.assign(find(pluginId), { active: false })),
  }
}
