import { useCallback, useState } from 'react'
import { fitBoxes, type Size } from './fitBoxes'

/** Sizes `count` boxes for the element that gets `measure` as its `ref`, anew whenever the window changes its size. */
export function useTileGalleryLayout(count: number, boxAspectRatio = 1) {
  const [box, setBox] = useState<Size>()
  const measure = useCallback(
    (gallery: HTMLElement | null) => {
      if (!gallery || !count) return
      const fit = () => setBox(fitBoxes(gallery.getBoundingClientRect(), count, boxAspectRatio))
      fit()
      window.addEventListener('resize', fit)
      return () => window.removeEventListener('resize', fit)
    },
    [count, boxAspectRatio],
  )
  return { box, measure }
}
