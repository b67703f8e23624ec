import { isMobile } from 'kits/session-native/device'
import type { EditorEngine } from './engine/EditorEngine'
import { useCapturedEvent } from './useCapturedEvent'

interface EnterKey {
  disableEnter: boolean
  onKeyPress?: (event: KeyboardEvent) => void
  onEnterPress?: (event: KeyboardEvent, html: string) => void
}

/** Has Enter hand over the text instead of breaking the line. With Shift it still breaks it, as on a phone. */
export function useEnterKey(engine: EditorEngine | undefined, { disableEnter, onKeyPress, onEnterPress }: EnterKey) {
  // An open menu has taken its keys before they come here.
  useCapturedEvent(disableEnter ? engine?.area : undefined, 'keydown', (event) => {
    onKeyPress?.(event)
    if (event.key !== 'Enter' || event.shiftKey || event.isComposing || isMobile()) return false
    onEnterPress?.(event, engine!.getHTML())
    return true
  })
}
