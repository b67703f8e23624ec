import { isChoosingWord } from 'kits/editor/enterKey'
import { useOnChange } from 'kits/react-tools/useOnChange'
import { usePrevious } from 'kits/react-tools/usePrevious'
import { type KeyboardEvent, useEffect, useEffectEvent, useRef, useState } from 'react'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { useHeldName } from './useHeldName'

interface EnterKey {
  /** What is looked for. */
  wanted: string
  /** The list shows all that is known about it: hits, none, or that the search has failed. */
  isAnswered: boolean
  hasFailed: boolean
  /** Enter chooses what is typed, whatever the list offers. */
  takesTexts: boolean
  /** There is no other. */
  onlyHit?: SearchEntity
  choose: (hit: SearchEntity) => void
  /** Searches at once, and shows the list. */
  askNow: () => void
}

/** The row that the UI kit has highlighted. What it says of the field may be about a list that is gone. */
const findHighlighted = (field: HTMLElement) =>
  document.getElementById(field.getAttribute('aria-activedescendant') || 'none')

/**
 * Enter takes the first hit, which is highlighted once the answer to what was typed is there. Pressed before that, it
 * takes the answer only if it is a single one: of ten people called Bao, the first may be the wrong one.
 */
export function useEnterKey({ wanted, isAnswered, hasFailed, takesTexts, onlyHit, choose, askNow }: EnterKey) {
  /** What was pressed last since something was typed: an arrow to go to a row, or Enter before there was one. */
  const [pressed, setPressed] = useState<'arrow' | 'enter'>()
  const forget = () => setPressed(undefined)
  useOnChange(wanted, forget)

  const isWaiting = pressed === 'enter'
  const pressedIn = useRef<HTMLInputElement>(null)
  useHeldName(isWaiting, pressedIn)
  const takeAnswer = useEffectEvent(() => {
    forget()
    if (onlyHit) choose(onlyHit)
  })
  useEffect(() => {
    if (isWaiting && isAnswered) takeAnswer()
  }, [isWaiting, isAnswered])

  const isFirstMeant = !!wanted && isAnswered && !hasFailed
  /** Once somebody has gone to a row, no other may take its place. */
  const highlight = takesTexts || pressed === 'arrow' ? 'own' : isFirstMeant ? 'first' : 'none'
  const before = usePrevious(highlight)

  const handleEnter = (event: KeyboardEvent<HTMLInputElement> & { defaultMuiPrevented?: boolean }) => {
    const field = event.currentTarget
    // the form around would go without what the text names, or by a key that was held too long
    if (field.value || event.repeat) event.preventDefault()
    if (isChoosingWord(event.nativeEvent)) return
    const row = findHighlighted(field)
    // a mouse that lies in the way highlights rows, too
    if (!event.repeat && (takesTexts ? row || field.value : row && highlight !== 'none')) return
    event.defaultMuiPrevented = true // the UI kit throws where the list has no rows
    if (event.repeat || !wanted || takesTexts) return
    pressedIn.current = field
    setPressed('enter')
    askNow()
  }
  return {
    /** Enter has named somebody, and the answer is still to come. */
    isWaiting,
    highlightsFirst: highlight === 'first',
    /** The UI kit keeps the highlighted row while the list stays the same, also when the text is gone. */
    isHighlightOutdated: highlight !== 'own' && highlight !== before,
    handleEnter,
    goneByArrow: () => setPressed('arrow'),
    forget,
  }
}
