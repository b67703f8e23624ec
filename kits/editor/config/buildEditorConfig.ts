import { operator } from 'kits/session-native/operator'
import type { Theme } from 'kits/settings-theme/themeIndex'
import { editorColors } from './editorColors'
import { type ButtonGroup, type ToolbarButtons, toolbarButtonsFor } from './toolbarButtons'

/** The tenant's options of the rich-text editor. */
export interface EditorServerSettings {
  allButtons?: Record<string, ButtonGroup>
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
  /** Without it images come by their address only, since nobody would upload a file. */
  onImageInsert?: (images: HTMLImageElement[]) => void
  /** Gets the source of an image that has gone from the text. */
  onImageRemove?: (src: string) => void
  /** Image files are about to enter the text. */
  onBeforePasteUpload?: () => void
  /** The toolbar's button for emoji was pressed. */
  onEmojiButton?: (button: HTMLElement) => void
  /** The toolbar's button for the HTML code was pressed. */
  onCodeViewButton?: () => void
}

interface EditorConfigInput {
  pluginConfig?: PluginConfig
  options?: { toolbarBottom?: boolean; placeholderText?: string; autofocus?: boolean }
  events?: EditorEvents
  size: EditorSizeClass
}

export interface EditorConfig {
  placeholderText: string
  toolbarButtons: ToolbarButtons
  toolbarBottom: boolean
  autofocus: boolean
  /** In px. */
  fontSize: string[]
  colorsText: string[]
  colorsBackground: string[]
  /** Names by class. */
  linkStyles: Record<string, string>
  /** Links that need no typing. */
  linkList: { text: string; href: string }[]
  /** Image files may enter the text. */
  imagePaste: boolean
  /** The only inline styles kept of what comes from a word processor. */
  wordAllowedStyleProps: string[]
  events: EditorEvents
}

/** What one editor offers: by its size, its owner's wishes, the tenant's options and the theme. */
export function buildEditorConfig(
  { pluginConfig = {}, options = {}, events = {}, size }: EditorConfigInput,
  customSettings: EditorServerSettings | null | undefined,
  theme: Pick<Theme, 'color'>,
): EditorConfig {
  const { toolbarBottom = false, placeholderText = '', autofocus = false } = options
  const colors = editorColors(customSettings?.customColors, theme)
  return {
    placeholderText,
    toolbarButtons: toolbarButtonsFor(size, pluginConfig, customSettings),
    toolbarBottom,
    autofocus,
    fontSize: ['14', '18', '24'],
    colorsText: colors,
    colorsBackground: colors,
    linkStyles: { 'fr-primary': 'Primary', 'fr-no-underline': 'No Underline', 'fr-strong': 'Thick' },
    linkList: [{ text: 'Brevanto', href: operator.productSite }],
    imagePaste: pluginConfig.imageEnabled ?? true,
    wordAllowedStyleProps: ['color', 'font-weight'],
    events,
  }
}
