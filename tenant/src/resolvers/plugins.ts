import { mapValues } from 'es-toolkit/object'
import type { Caller, TenantContext } from '../context.ts'
import { optionFor } from '../data/pluginTexts.ts'

export const plugins = ({ data }: TenantContext) => ({
  getPlugins(_: unknown, { userId }: Caller) {
    const { languageCode } = data.members.find(({ id }) => id === userId)!
    const inOwnLanguage = (options: Record<string, unknown>) =>
      Array.isArray(options) ? options : mapValues(options, (option) => optionFor(languageCode, option))
    return data.plugins
      .filter(({ active, deleted }) => active && !deleted)
      .map((plugin) => ({ ...plugin, typeSpecificProps: inOwnLanguage(plugin.typeSpecificProps) }))
  },
  getAllPlugins: () => data.plugins,
})
