import { mapValues } from 'es-toolkit/object'
import { GraphQLError } from 'graphql'
import type { Caller, TenantContext } from '../context.ts'
import { createPlugin, type Plugin } from '../data/plugins.ts'
import { optionFor } from '../data/pluginTexts.ts'
import { checkAccount } from './accountRights.ts'

type Input = Partial<Pick<Plugin, 'label' | 'type' | 'options' | 'acl'>>
type OfPlugin = { pluginId: number }

export const plugins = ({ data, events }: TenantContext) => {
  /** For administrators only; everybody is told. */
  const change =
    <Arguments>(make: (given: Arguments) => Plugin) =>
    (given: Arguments, { userId }: Caller) => {
      checkAccount(data, userId, userId, 'app')
      const plugin = make(given)
      const { options: _, acl, ...told } = plugin
      events.publish('pluginUpdated', { ...told, appId: data.appSettings.vapp_id })
      return plugin
    }
  function find(pluginId: number) {
    const plugin = data.plugins.find(({ id, deleted }) => id === pluginId && !deleted)
    if (!plugin) throw new GraphQLError('There is no such plugin')
    return plugin
  }
  const write = (plugin: Plugin, { options = plugin.options, ...values }: Input) =>
    Object.assign(plugin, { ...values, options, typeSpecificProps: options })

  return {
    getPlugins(_: unknown, { userId }: Caller) {
      const { languageCode } = data.members.find(({ id }) => id === userId)!
      const inOwnLanguage = (options: Record<string, unknown>) =>
        Array.isArray(options) ? options : mapValues(options, (option) => optionFor(languageCode, option))
      return data.plugins
        .filter(({ active, deleted }) => active && !deleted)
        .map((plugin) => ({ ...plugin, typeSpecificProps: inOwnLanguage(plugin.typeSpecificProps) }))
    },
    getAllPlugins: () => data.plugins,

    createPlugin: change(({ input }: { input: Input }) => {
      const plugin = createPlugin(Math.max(0, ...data.plugins.map(({ id }) => id)) + 1, input.type ?? '')
      data.plugins.push(plugin)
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
