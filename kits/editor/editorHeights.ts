import { isMobile } from 'kits/session-native/device'

interface Heights {
  expanded: boolean
  hasDefaultMinHeight: boolean
  hasMaxHeight: boolean
}

/** The least and the greatest height of the text in px. A device, not a narrow window, counts as mobile. */
export function editorHeights({ expanded, hasDefaultMinHeight, hasMaxHeight }: Heights) {
  const mobile = isMobile()
  const minHeight = expanded ? (mobile ? 200 : 250) : hasDefaultMinHeight ? 138 : 40
  const maxHeight = hasMaxHeight ? (mobile && !expanded ? 41 : mobile ? 201 : 251) : window.innerHeight / 2
  return { minHeight, maxHeight: Math.max(minHeight, maxHeight) }
}
