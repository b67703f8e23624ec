import type { Plugin } from '~/graphql/hooks/plugins'

export function PluginView({ plugin }: { plugin: Plugin }) {
  return plugin.label
}
