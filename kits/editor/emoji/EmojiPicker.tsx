/*
 * Shows the emoji picker in the colours, font and language of the page. The emoji names are read
 * once after mounting, and a loader stands in until that has ended, with or without a result. A
 * click hands the emoji to the owner, who decides what becomes of it.
 */
import Picker from 'emoji-picker-react'
import type { EmojiData } from 'emoji-picker-react/data'
import { mapValues } from 'es-toolkit/object'
import { Loader } from 'kits/loaders/Loader'
import { isMobile } from 'kits/session-native/device'
import { useFailureText } from 'kits/settings-theme/failureText'
import { useTheme } from 'kits/settings-theme/themeIndex'
import { type CSSProperties, useEffect, useState } from 'react'
import { readEmojiData } from './emojiData'

/**
 * The keys are the picker's own label names and must stay as they are; each value is an id with
 * the English text for it. The picker puts the number of results in place of `%n`.
 */
const labels = {
  searchPlaceholder: { id: 'search', defaultText: 'Search' },
  searchLabel: { id: 'emoji_search_label', defaultText: 'Type to search for an emoji' },
  searchClear: { id: 'clear_field', defaultText: 'Clear' },
  searchResultsNone: { id: 'no_results_found', defaultText: 'No results found' },
  searchResultsOne: { id: 'emoji_one', defaultText: '1 result found. Use up and down arrow keys to navigate.' },
  searchResultsMany: { id: 'emoji_many', defaultText: '%n results found. Use up and down arrow keys to navigate.' },
  categoryNavigation: { id: 'emoji_categories', defaultText: 'Category navigation' },
  skinToneNeutral: { id: 'skin_tone_neutral', defaultText: 'Neutral skin tone' },
  skinToneLight: { id: 'skin_tone_light', defaultText: 'Light skin tone' },
  skinToneMediumLight: { id: 'skin_tone_medium_light', defaultText: 'Medium-light skin tone' },
  skinToneMedium: { id: 'skin_tone_medium', defaultText: 'Medium skin tone' },
  skinToneMediumDark: { id: 'skin_tone_medium_dark', defaultText: 'Medium-dark skin tone' },
  skinToneDark: { id: 'skin_tone_dark', defaultText: 'Dark skin tone' },
}

interface EmojiPickerProps {
  /**
   * Gets the character itself, not the picker's record of it.
   */
  onChoose: (emoji: string) => void
}

/** All emoji, drawn by the device's own font. */
export default function EmojiPicker({ onChoose }: EmojiPickerProps) {
  // Three states: undefined while reading, `{ emojiData }` once names are there, and `{ emojiData:
  // undefined }` when there are none for this language or they couldn't be loaded. The wrapper
  // tells the last from the first; without it the loader would never go away on an English page.
  const [known, setKnown] = useState<{ emojiData?: EmojiData }>()
  // `readEmojiData` catches a failed load and gives undefined, so this state is set in that case
  // as well. `void` keeps the promise from being returned as the effect's cleanup.
  useEffect(() => void readEmojiData().then((emojiData) => setKnown({ emojiData })), [])
  const text = useFailureText()
  const { color, font } = useTheme()
  const { 500: raised, 600: background } = color.neutral
  // Custom properties that the picker's stylesheet reads. `CSSProperties` doesn't know such names,
  // hence the cast.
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
  // Comes after all hooks, which must run in the same order on every render. The picker thus
  // mounts with its final names instead of changing them while somebody searches.
  if (!known) return <Loader size={60} />
  return (
    <Picker
      {...known}
      labels={mapValues(labels, text)}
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
