import { useEffect, useEffectEvent } from 'react'

/** Hears of an event before the rich-text component does. `handle` tells whether it took it: nobody else gets it then. */
export function useCapturedEvent<Type extends keyof HTMLElementEventMap>(
  element: HTMLElement | undefined,
  type: Type,
  handle: (event: HTMLElementEventMap[Type]) => boolean,
) {
  const handleLatest = useEffectEvent(handle)
  useEffect(() => {
    if (!element) return
    const listen = (event: HTMLElementEventMap[Type]) => {
      if (!handleLatest(event)) return
      event.preventDefault()
      event.stopImmediatePropagation()
    }
    element.addEventListener(type, listen, true)
    return () => element.removeEventListener(type, listen, true)
  }, [element, type])
}
