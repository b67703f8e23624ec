import { useLatest } from 'kits/react-tools/useLatest'
import { type RefObject, useLayoutEffect } from 'react'
import { useScrollContext } from './ScrollContext'

/** In ms; by then a header that opens again stands still. */
const OPENED = 500

/**
 * Has the panel fill the frame below its header, which stands in a place of its own. The room that a header gives up while
 * the panel is scrolled opens above the panel's content: nothing there moves, and a press ends on what it was aimed at.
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

    // All at once, between layout and paint. If the panel followed the header by itself, a press between two frames would
    // meet it elsewhere, and at its end it would scroll back before it has the room above.
    const layOut = () => {
      head.parentElement!.style.height = `${height}px`
      body.style.height = `calc(100% - ${height}px)`
      body.style.paddingTop = `${spare}px`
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
      clearTimeout(timer)
      if (spare && body.scrollTop <= 0) timer = setTimeout(close, OPENED) // what the header hasn't taken back by then
    }

    follow(head.offsetHeight)
    const watch = new ResizeObserver(([entry]) => follow(entry!.borderBoxSize[0]!.blockSize))
    watch.observe(head)
    body.addEventListener('scroll', onScroll)
    return () => {
      clearTimeout(timer)
      watch.disconnect()
      body.removeEventListener('scroll', onScroll)
    }
  }, [header, panel, isOpen])
}
