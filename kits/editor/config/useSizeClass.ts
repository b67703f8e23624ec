import { debounce } from 'es-toolkit/function'
import { useEffect, useState } from 'react'
import type { EditorSizeClass } from './buildEditorConfig'

/** Whether the element has room for the whole toolbar; nothing until it has been measured. */
export function useSizeClass(element: HTMLElement | null) {
  const [size, setSize] = useState<EditorSizeClass>()
  useEffect(() => {
    if (!element) return
    const measure = () => element.offsetWidth && setSize(element.offsetWidth < 560 ? 'small' : 'large')
    measure()
    const measureSoon = debounce(measure, 200)
    const watch = new ResizeObserver(measureSoon)
    watch.observe(element)
    return () => {
      watch.disconnect()
      measureSoon.cancel()
    }
  }, [element])
  return size
}
