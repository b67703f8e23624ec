import { isMobile } from 'kits/session-native/device'

/**
 * The key belongs to the menu in which the letters of Japanese, Chinese and other words are chosen. Of the one that
 * confirms a word Safari tells only after that, by a code of its own.
 */
export const isChoosingWord = ({ isComposing, keyCode }: KeyboardEvent) => isComposing || keyCode === 229

/** Enter hands over what is written. With Shift it breaks the line, as it always does on a phone. */
export const isSendingKey = (event: KeyboardEvent) =>
  event.key === 'Enter' && !event.shiftKey && !isChoosingWord(event) && !isMobile()
