import Picker from 'emoji-picker-react'
import { isMobile } from 'kits/session-native/device'
import { useTheme } from 'kits/settings-theme/themeIndex'
import type { CSSProperties } from 'react'

interface EmojiPickerProps {
  onChoose: (emoji: string) => void
}

/** All emoji, drawn by the device's own font. */
export default function EmojiPicker({ onChoose }: EmojiPickerProps) {
  const { color, font } = useTheme()
  const { 500: raised, 600: background } = color.neutral
  const look = {
    '--epr-emoji-size': '16px',
    '--epr-emoji-padding': '12px', // wide enough for thumbs
    '--epr-font-family': font.family,
    '--epr-bg-color': background,
    '--epr-text-color': color.white,
    '--epr-picker-border-color': background,
    '--epr-picker-border-radius': '6px',
    '--epr-highlight-color': color.white,
    '--epr-hover-bg-color': raised,
    '--epr-focus-bg-color': raised,
    '--epr-search-input-bg-color': raised,
    '--epr-search-input-bg-color-active': raised,
    '--epr-search-border-color-active': color.white,
    '--epr-search-icon-color': color.white,
    '--epr-category-icon-active-color': color.white,
    '--epr-category-icon-inactive-color': color.white,
    '--epr-category-label-bg-color': raised,
    '--epr-category-label-text-color': color.white,
    '--epr-category-label-height': '32px',
    '--epr-skin-tone-picker-menu-color': raised,
  } as CSSProperties
  return (
    <Picker
      emojiStyle="native"
      colorScheme="dark"
      width="100%"
      height="100%"
      style={look}
      previewConfig={{ showPreview: false }}
      autoFocusSearch={!isMobile()} // a phone's keyboard would cover the emoji
      onEmojiClick={({ emoji }) => onChoose(emoji)}
    />
  )
}
