import { isMobile } from 'kits/session-native/device'
import { useEffect, useEffectEvent } from 'react'
import type { EditorEngine } from './engine/EditorEngine'

interface EnterKey {
  disableEnter: boolean
  onKeyPress?: (event: KeyboardEvent) => void
  onEnterPress?: (event: KeyboardEvent, html: string) => void
}

/** Has Enter hand over the text instead of breaking the line. With Shift it still breaks it, as on a phone. */
export function useEnterKey(engine: EditorEngine | undefined, { disableEnter, onKeyPress, onEnterPress }: EnterKey) {
  // An open menu has taken its keys before they come here.
  const handleKey = useEffectEvent((event: KeyboardEvent) => {
    onKeyPress?.(event)
    if (event.key !== 'Enter' || event.shiftKey || event.isComposing || isMobile()) return
    event.preventDefault()
    event.stopImmediatePropagation()
    onEnterPress?.(event, engine!.getHTML())
  })
  useEffect(() => {
    if (!engine || !disableEnter) return
    const { area } = engine
    const handle = (event: KeyboardEvent) => handleKey(event)
    area.addEventListener('keydown', handle, true)
    return () => area.removeEventListener('keydown', handle, true)
  }, [engine, disableEnter])
}
