import { useCallback, useState } from 'react'
import { fitBoxes, type Size } from './fitBoxes'

/** Sizes `count` boxes for the element that gets `measure` as its `ref`, anew whenever the window changes its size. */
export function useTileGalleryLayout(count: number, boxAspectRatio = 1) {
  const [box, setBox] = useState<Size>()
  const measure = useCallback(
    (gallery: HTMLElement | null) => {
      if (!gallery || !count) return
      const placeBoxes = () => setBox(fitBoxes(gallery.getBoundingClientRect(), count, boxAspectRatio))
      placeBoxes()
      window.addEventListener('resize', placeBoxes)
      return () => window.removeEventListener('resize', placeBoxes)
    },
    [count, boxAspectRatio],
  )
  return { box, measure }
}
