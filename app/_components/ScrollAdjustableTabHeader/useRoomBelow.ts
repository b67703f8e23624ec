import { afterPress } from 'kits/react-tools/afterPress'
import { useLatest } from 'kits/react-tools/useLatest'
import { LOW_WINDOW } from 'kits/settings-theme/lowWindow'
import { type RefObject, useLayoutEffect } from 'react'
import { useScrollContext } from './ScrollContext'

/** In ms; by then a header that opens again stands still. */
const OPENED = 500

/**
 * Has the panel fill the frame below its header, which stands in a place of its own. The room that a header gives up while
 * the panel is scrolled opens above the panel's content: nothing there moves, and a press ends on what it was aimed at.
 * In a low window the panel fills the frame, and the header scrolls away with its content.
 */
export function useRoomBelow(header: RefObject<HTMLElement | null>) {
  const { panel, isHeaderOpen } = useScrollContext()
  const isOpen = useLatest(isHeaderOpen)

  useLayoutEffect(() => {
    const [head, body] = [header.current!, panel.current!]
    let height = 0
    /** How much room there is above the content. */
    let spare = 0
    let timer: ReturnType<typeof setTimeout> | undefined
    const low = window.matchMedia?.(LOW_WINDOW)

    // All at once, between layout and paint. If the panel followed the header by itself, a press between two frames would
    // meet it elsewhere, and at its end it would scroll back before it has the room above.
    const layOut = () => {
      const [beside, above] = low?.matches ? [0, height] : [height, 0]
      head.parentElement!.style.height = `${beside}px`
      body.style.height = `calc(100% - ${beside}px)`
      body.style.paddingTop = `${spare}px`
      body.style.setProperty('--head-above', `${above}px`)
      scrollHead()
    }
    /** It lies over the head of a drawer. */
    const closeButton = head.closest('[role=dialog]')?.querySelector<HTMLElement>(':scope > [data-in-head]')
    const scrollHead = () => {
      const transform = low?.matches ? `translateY(${-body.scrollTop}px)` : ''
      for (const part of [head, closeButton]) if (part) part.style.transform = transform
    }
    const follow = (newHeight: number) => {
      const freed = height - newHeight
      height = newHeight
      spare = Math.max(0, spare + (isOpen.current ? Math.min(0, freed) : freed))
      layOut()
    }
    const close = () => {
      spare = 0
      layOut()
    }
    const onScroll = () => {
      scrollHead()
      clearTimeout(timer)
      if (spare && body.scrollTop <= 0) timer = setTimeout(close, OPENED) // what the header hasn't taken back by then
    }

    /** What gets the focus in a header that was scrolled away comes back with it. */
    const onFocus = ({ target }: FocusEvent) =>
      afterPress(() => {
        const isAway = (target as Element).getBoundingClientRect().top < body.getBoundingClientRect().top
        if (low?.matches && isAway) body.scrollTop = 0
      })

    follow(head.offsetHeight)
    const watch = new ResizeObserver(([entry]) => follow(entry!.borderBoxSize[0]!.blockSize))
    watch.observe(head)
    body.addEventListener('scroll', onScroll)
    head.addEventListener('focusin', onFocus)
    low?.addEventListener('change', layOut)
    return () => {
      clearTimeout(timer)
      watch.disconnect()
      body.removeEventListener('scroll', onScroll)
      head.removeEventListener('focusin', onFocus)
      low?.removeEventListener('change', layOut)
    }
  }, [header, panel, isOpen])
}
