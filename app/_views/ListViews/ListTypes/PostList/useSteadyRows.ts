import { useLayoutEffect, useRef } from 'react'
import { useScrollContext } from '~/_components/ScrollAdjustableTabHeader'
import { glide } from '~/_helpers/glide'

/**
 * For a part above the rows that gets higher or lower by itself. Whoever has scrolled on keeps their place: most browsers see
 * to that, Safari doesn't. At the top, what stands below the part glides; it needs a transition for `translate`.
 */
export function useSteadyRows() {
  const { panel } = useScrollContext()
  const part = useRef<HTMLDivElement>(null)
  // Ended with the part itself: a frame between that and a mere effect's end would tell of a part that has gone.
  useLayoutEffect(() => {
    let height: number | undefined
    const watch = new ResizeObserver(([entry]) => {
      const before = height
      height = entry!.borderBoxSize[0]!.blockSize
      const way = (before ?? height) - height
      const list = part.current!.parentElement!
      if (!way) return
      if (panel.current?.scrollTop) {
        if (!CSS.supports('overflow-anchor', 'auto')) panel.current.scrollTop -= way
      } else if (!list.getAnimations({ subtree: true }).length) {
        // else the rows glide already, as others have come
        const parts = [...list.children] as HTMLElement[]
        glide(parts.slice(parts.indexOf(part.current!) + 1).map((element) => ({ element, way })))
      }
    })
    watch.observe(part.current!)
    return () => watch.disconnect()
  }, [panel])
  return part
}
