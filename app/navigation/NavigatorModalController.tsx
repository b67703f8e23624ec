import { useModalContext } from 'kits/editor/modals/modalIndex'
import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react'

/** When the whole frame is drawn anew, a modal that stood over the old one goes. Its children change only then. */
export function NavigatorModalController({ children }: { children: ReactNode }) {
  const modals = useModalContext()
  const wasOpen = useRef(false)
  const check = useEffectEvent(() => {
    if (modals.isOpen && wasOpen.current) modals.closeModal()
    wasOpen.current = modals.isOpen
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: they tell one drawing of the frame from the next
  useEffect(check, [children])
  return children
}
