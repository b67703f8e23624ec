/*
 * Gathers what a mounted editor depends on, namely its options, the theme and the measured width,
 * and builds its configuration from them. The result keeps its identity until one of these
 * changes, so that effects can depend on it.
 */
import { isNativeShell } from 'kits/session-native/nativeShell'
import { useTheme } from 'kits/settings-theme/themeIndex'
import { useMemo } from 'react'
import { buildEditorConfig, type EditorEvents, type EditorServerSettings, type PluginConfig } from './buildEditorConfig'
import { useSizeClass } from './useSizeClass'

interface EditorOptions {
  pluginConfig?: PluginConfig
  customSettings?: EditorServerSettings
  toolbarBottom: boolean
  autofocus: boolean
  placeholder: string
  /**
   * Compared by identity, as is `customSettings`: a new object means a new configuration.
   */
  events: EditorEvents
}

/** What an editor offers; nothing until the element around it has been measured. Owners make their records anew often. */
export function useEditorConfig(
  wrapper: HTMLElement | null,
  { pluginConfig = {}, customSettings, toolbarBottom, autofocus, placeholder, events }: EditorOptions,
) {
  const theme = useTheme()
  const size = useSizeClass(wrapper)
  // The switches are taken out as plain booleans, so a new `pluginConfig` with the same values
  // doesn't rebuild anything.
  const { emojiEnabled = true } = pluginConfig
  // In the native shell images stay off, whatever the owner asks for.
  const imageEnabled = (pluginConfig.imageEnabled ?? true) && !isNativeShell()
  return useMemo(
    () =>
      size &&
      buildEditorConfig(
        {
          pluginConfig: { emojiEnabled, imageEnabled },
          options: { toolbarBottom, autofocus, placeholderText: placeholder },
          events,
          size,
        },
        customSettings,
        theme,
      ),
    [size, emojiEnabled, imageEnabled, toolbarBottom, autofocus, placeholder, events, customSettings, theme],
  )
}
