import { type CSSProperties, type KeyboardEvent, type RefObject, useLayoutEffect, useRef } from 'react'
import { useSplitPaneContext } from './SplitPaneContext'
import { focusOpenRow } from './useWayToRow'

const DEFAULT_TRANSITION_TIME = 350
/** Elements with a use of their own for the arrow keys. */
const ARROW_KEY_USERS = 'input, textarea, select, audio, video, [contenteditable]'

const hasFocus = (slide: RefObject<HTMLElement | null>) => !!slide.current?.contains(document.activeElement)

/** Moves the slides of a phone and keeps the unseen one out of reach. Side by side, the panes get nothing from it. */
export function useSlides(areSlides: boolean) {
  const { showDetails, setShowDetails, animate } = useSplitPaneContext()
  const list = useRef<HTMLDivElement>(null)
  const details = useRef<HTMLDivElement>(null)
  const openedFrom = useRef<HTMLElement>(null)
  const wereDetailsShown = useRef(showDetails)

  // The focus moves with the slides, and returns to the open row or where it came from, even when what had it has gone with
  // the details or stands in the header.
  useLayoutEffect(() => {
    const isReturn = wereDetailsShown.current && !showDetails
    wereDetailsShown.current = showDetails
    if (!areSlides) return
    const { activeElement, body } = document
    if (showDetails) {
      if (!hasFocus(list)) return
      openedFrom.current = activeElement as HTMLElement
      details.current?.focus({ preventScroll: true })
      return
    }
    const last = openedFrom.current
    const isLeftBehind =
      hasFocus(details) || (last && activeElement === body) || (isReturn && activeElement?.closest('header'))
    if (!isLeftBehind) return
    openedFrom.current = null
    // under a finger the list stays where it was
    const preventScroll = !activeElement?.matches(':focus-visible')
    focusOpenRow(list.current!, { last, otherwise: last?.isConnected ? last : list.current!, preventScroll })
  }, [areSlides, showDetails])

  if (!areSlides) return { row: {}, list: { ref: list }, details: { ref: details } }

  const handleKeyDown = (event: KeyboardEvent) => {
    const { key, currentTarget, defaultPrevented, altKey, ctrlKey, metaKey, shiftKey } = event
    const target = event.target as Element
    if (key !== 'ArrowLeft' && key !== 'ArrowRight') return
    if (defaultPrevented || altKey || ctrlKey || metaKey || shiftKey || target.closest(ARROW_KEY_USERS)) return
    // The keys of a menu or dialog that was opened in a pane come by here too.
    if (currentTarget.contains(target)) setShowDetails(key === 'ArrowRight')
  }
  const slide = (isShown: boolean, away: string) => ({
    inert: !isShown,
    tabIndex: -1,
    style: {
      gridArea: '1 / 1 / 2 / 3',
      boxShadow: 'none',
      // None on the shown slide: it would catch what is fixed to the window.
      transform: isShown ? undefined : `translateX(${away})`,
      transition: animate ? `transform ${DEFAULT_TRANSITION_TIME}ms` : undefined,
    } satisfies CSSProperties,
  })
  return {
    row: { onKeyDown: handleKeyDown },
    list: { ref: list, ...slide(!showDetails, '-100%') },
    details: { ref: details, ...slide(showDetails, '100%') },
  }
}
