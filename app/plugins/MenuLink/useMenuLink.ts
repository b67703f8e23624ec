import { usePluginSettings } from '~/plugins/PluginSettings/PluginSettingsContext'
import type { MenuLinkOptions } from './MenuLinkOptions'

/** The link that is being written, and how to change one of its options. */
export function useMenuLink() {
  const { options, setOption } = usePluginSettings()!
  const set = <Name extends keyof MenuLinkOptions>(name: Name, value: MenuLinkOptions[Name]) =>
    setOption({ name, value })
  return { link: options as MenuLinkOptions, set }
}
