import type { Theme } from 'kits/settings-theme/themeIndex'

/** The tenant's options of the rich-text editor. */
export interface EditorServerSettings {
  allButtons?: Record<string, { buttons: string[]; buttonsVisible: number; align?: 'right' }>
  mobileButtons?: { left: string[]; right: string[] }
  customColors?: string[]
}

export type EditorSizeClass = 'small' | 'large'

export interface PluginConfig {
  emojiEnabled?: boolean
  imageEnabled?: boolean
}

export interface EditorEvents {
  /** Not while the owner sets the text. */
  onChange?: (html: string) => void
  onClick?: () => void
  onImageInsert?: (images: HTMLImageElement[]) => void
  /** Gets the source of an image that has gone from the text. */
  onImageRemove?: (src: string) => void
  onBeforePasteUpload?: () => void
  /** The toolbar's button for emoji was pressed. */
  onEmojiButton?: (button: HTMLElement) => void
  /** The toolbar's button for the HTML code was pressed. */
  onCodeViewButton?: () => void
}

export interface EditorConfigInput {
  pluginConfig?: PluginConfig
  options?: { toolbarBottom?: boolean; placeholderText?: string; autofocus?: boolean }
  events?: EditorEvents
  size: EditorSizeClass
}

export interface EditorConfig {
  placeholderText: string
  toolbarBottom: boolean
  autofocus: boolean
  imagePaste: boolean
  events: EditorEvents
}

export function buildEditorConfig(
  { pluginConfig, options, events = {} }: EditorConfigInput,
  _customSettings?: EditorServerSettings,
  _theme?: Theme,
): EditorConfig {
  return {
    placeholderText: options?.placeholderText ?? '',
    toolbarBottom: options?.toolbarBottom ?? false,
    autofocus: options?.autofocus ?? false,
    imagePaste: pluginConfig?.imageEnabled ?? true,
    events,
  }
}
