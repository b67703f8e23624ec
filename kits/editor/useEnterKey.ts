import type { EditorEngine } from './engine/EditorEngine'
import { isSendingKey } from './enterKey'
import { useCapturedEvent } from './useCapturedEvent'

interface EnterKey {
  disableEnter: boolean
  onKeyPress?: (event: KeyboardEvent) => void
  onEnterPress?: (event: KeyboardEvent, html: string) => void
}

/** Has Enter hand over the text instead of breaking the line. */
export function useEnterKey(engine: EditorEngine | undefined, { disableEnter, onKeyPress, onEnterPress }: EnterKey) {
  // An open menu has taken its keys before they come here.
  useCapturedEvent(disableEnter ? engine?.area : undefined, 'keydown', (event) => {
    onKeyPress?.(event)
    if (!isSendingKey(event)) return false
    onEnterPress?.(event, engine!.getHTML())
    return true
  })
}
