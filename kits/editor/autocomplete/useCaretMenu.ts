import { useStillWhilePressed } from 'kits/react-tools/useStillWhilePressed'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { EditorEngine } from '../engine/EditorEngine'
import { isChoosingWord } from '../enterKey'
import { useCapturedEvent } from '../useCapturedEvent'
import { unitAround } from './deletableUnits'
import type { MenuEntry, MenuSources } from './menuEntries'
import { findTrigger, type TriggerMatch } from './triggers'
import { useMenuEntries } from './useMenuEntries'

/** Code is left alone, and so is what a menu has put into the text. */
const triggerAtCaret = (engine: EditorEngine) =>
  engine.blockAtCaret()?.tagName === 'PRE' || unitAround(document.getSelection()?.anchorNode)
    ? undefined
    : findTrigger(engine.textBeforeCaret())

/** The caret stands behind the code, where what is written would be neither code nor text. */
function goIntoCode(engine: EditorEngine) {
  const code = engine.blockAtCaret()?.querySelector('code')
  if (!code) return
  const selection = document.getSelection()
  selection?.selectAllChildren(code)
  selection?.collapseToEnd()
}

const isSamePlace = (a?: TriggerMatch, b?: TriggerMatch) => a?.name === b?.name && a?.at === b?.at

/** Follows what is typed, and takes the keys of an open menu. */
export function useCaretMenu(engine: EditorEngine, sources: MenuSources, isBegun = false) {
  const { entriesFor, search, forget } = useMenuEntries(sources)
  const [match, setMatch] = useState<TriggerMatch>()
  /** Closed by Escape: it stays so until another word is begun. */
  const dismissed = useRef<TriggerMatch>(undefined)
  /** Until the caret is in the text. */
  const isAwaited = useRef(isBegun)
  const [pointed, setPointed] = useState<string>()

  const { list, onPointerDownCapture } = useStillWhilePressed(match ? entriesFor(match) : [])
  const entries = match ? list : []
  const active = Math.max(
    0,
    entries.findIndex(({ key }) => key === pointed),
  )

  const follow = useEffectEvent((isTyping: boolean) => {
    if (!isTyping && !match && !dismissed.current) return
    const found = triggerAtCaret(engine)
    if (!isSamePlace(found, dismissed.current)) dismissed.current = undefined
    if (!found || dismissed.current || !(isTyping || match)) {
      setMatch(undefined)
      return
    }
    if (isSamePlace(found, match) && found.typed === match?.typed) return
    if (!isSamePlace(found, match)) forget(found.name)
    setMatch(found)
    setPointed(undefined)
    search(found.name, found.typed)
  })

  const close = () => setMatch(undefined)
  const choose = (entry: MenuEntry) => {
    const found = triggerAtCaret(engine) // the component may have merged texts since
    close()
    if (!found) return
    entry.onChoose?.()
    engine.insertHTML(entry.html, engine.rangeBeforeCaret(found.length))
    if (found.name === 'code') goIntoCode(engine)
  }

  useCapturedEvent(engine.box, 'keydown', (event) => {
    const { key, shiftKey, ctrlKey, altKey, metaKey } = event
    if (!entries.length || isChoosingWord(event) || shiftKey || ctrlKey || altKey || metaKey) return false
    const pointBy = (step: number) => setPointed(entries.at((active + step) % entries.length)?.key)
    if (key === 'ArrowDown') pointBy(1)
    else if (key === 'ArrowUp') pointBy(-1)
    else if (key === 'Enter' || key === 'Tab') choose(entries[active]!)
    else if (key === 'Escape') {
      dismissed.current = match
      close()
    } else return false
    return true
  })

  useEffect(() => {
    const { area } = engine
    const listeners = new AbortController()
    const { signal } = listeners
    const capture = { capture: true, signal } // before the component, which keeps some events to itself
    // who deletes on the way back to an old word wants no menu there
    area.addEventListener('input', ({ inputType }) => follow(!inputType?.startsWith('delete')), capture)
    area.addEventListener('blur', () => setMatch(undefined), capture)
    const followCaret = () => {
      const isFirst = isAwaited.current && document.activeElement === area
      if (isFirst) isAwaited.current = false
      follow(isFirst)
    }
    document.addEventListener('selectionchange', followCaret, { signal })
    return () => listeners.abort()
  }, [engine])

  return { match, entries, active, onPointerDownCapture, choose, point: (entry: MenuEntry) => setPointed(entry.key) }
}
