/*
 * Shows a menu at the caret for the word being typed, and keeps the ARIA attributes of the text in
 * step with it. The outer component waits for the search services and passes them on as sources;
 * the inner one gets match and entries from useCaretMenu, measures where the matched letters
 * begin, and renders once there are both entries and a place.
 */
import { type CSSProperties, useEffect, useId, useLayoutEffect, useState } from 'react'
import { type EditorEntity, useEditorServices } from '../EditorServices'
import type { EditorEngine } from '../engine/EditorEngine'
import { CaretMenu, optionId } from './CaretMenu'
import type { MenuSources } from './menuEntries'
import { placeMenu, seenArea } from './placeMenu'
import type { TriggerMatch } from './triggers'
import { useCaretMenu } from './useCaretMenu'

interface EditorAutocompleteProps {
  engine: EditorEngine
  /** The caret comes into a word that somebody is typing. */
  isBegun?: boolean
  onMentionSelect?: (member: EditorEntity) => void
  onHashtagSelect?: (tag: EditorEntity) => void
}

/** The menus that open at the caret while somebody types "@", "#" or ":". */
export function EditorAutocomplete(props: EditorAutocompleteProps) {
  const { searchUser, searchHashtag, settings } = useEditorServices() ?? {}
  // Code and emojis need neither search, but with one of them missing no menu opens at all. The
  // hooks live in a component of their own, since they could not follow this return.
  if (!searchUser || !searchHashtag) return null
  return <OpeningMenu {...props} {...{ searchUser, searchHashtag }} cdnUrl={settings?.app.cdn_url ?? ''} />
}

function OpeningMenu({
  engine,
  isBegun,
  ...sources
}: MenuSources & Pick<EditorAutocompleteProps, 'engine' | 'isBegun'>) {
  const id = useId()
  const { match, entries, active, onPointerDownCapture, choose, point } = useCaretMenu(engine, sources, isBegun)
  const isOpen = entries.length > 0
  // Without entries nothing is measured, and no listeners stay on the window.
  const place = usePlace(engine, isOpen ? match : undefined)

  const { area } = engine
  // Apart from the effect below, so that a step to another row changes one attribute instead of
  // removing and setting both.
  useEffect(() => {
    if (!isOpen) return
    area.setAttribute('aria-controls', id)
    return () => {
      area.removeAttribute('aria-controls')
      area.removeAttribute('aria-activedescendant')
    }
  }, [area, id, isOpen])
  useEffect(() => {
    if (isOpen) area.setAttribute('aria-activedescendant', optionId(id, active))
  }, [area, id, isOpen, active])

  // isOpen has to be asked as well, since place keeps its last value after the menu has closed.
  return (
    isOpen &&
    place && <CaretMenu {...{ id, entries, active, place, onPointerDownCapture }} onPoint={point} onChoose={choose} />
  )
}

/** Where the menu stands: at the first of the letters that belong to it, wherever these move. */
function usePlace(engine: EditorEngine, match?: TriggerMatch) {
  const [place, setPlace] = useState<CSSProperties>()
  // Measures before the browser paints; otherwise a menu could flash at its former place.
  useLayoutEffect(() => {
    if (!match) return
    const follow = () => {
      // Where the letters wrap, the rectangle of their first line counts. Without a rectangle the
      // last place stays.
      const line = engine.rangeBeforeCaret(match.length)?.getClientRects()[0]
      if (line) setPlace(placeMenu(line, seenArea()))
    }
    follow()
    const listeners = new AbortController()
    const { signal } = listeners
    // Scroll events of inner boxes don't bubble, so the window hears them only by capture.
    window.addEventListener('scroll', follow, { capture: true, signal })
    window.visualViewport?.addEventListener('scroll', follow, { signal })
    window.visualViewport?.addEventListener('resize', follow, { signal })
    return () => listeners.abort()
  }, [engine, match])
  return place
}
