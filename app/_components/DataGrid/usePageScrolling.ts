import type { GridApi } from '@mui/x-data-grid'
import { type RefObject, useEffect, useRef } from 'react'

/**
 * Keeps the header at the upper edge of the page that scrolls. By its style it sticks below the padding of that page,
 * and not at all when the columns scroll sideways: then the nearest element that scrolls is the grid's own.
 */
function placeHeader(grid: Element, { target }: Event) {
  const page = target instanceof Element ? target : document.documentElement
  const header = grid.querySelector<HTMLElement>('.MuiDataGrid-topContainer')
  if (!header || !page.contains(grid)) return
  const sideways = header.closest('.MuiDataGrid-virtualScroller--hasScrollX')
  if (!sideways) {
    header.style.translate = ''
    header.style.top = `-${getComputedStyle(page).paddingTop}`
    return
  }
  const { top, height } = sideways.getBoundingClientRect()
  const hidden = (target === page ? page.getBoundingClientRect().top : 0) - top
  header.style.translate = `0 ${Math.min(Math.max(hidden, 0), height - header.offsetHeight)}px`
}

/**
 * The buttons that turn pages stand below the rows: who has pressed one reads on from the first of them. Once the rows have
 * come, the focus may move to the other button, and takes the page down again.
 */
function useTopOfTurnedPage(apiRef: RefObject<GridApi | null>, page: number, loading: boolean) {
  const readPage = useRef(page)
  useEffect(() => {
    if (readPage.current === page) return
    if (!loading) readPage.current = page
    const frame = requestAnimationFrame(() => {
      const grid = apiRef.current?.rootElementRef.current
      if (grid && grid.getBoundingClientRect().top < 0) grid.scrollIntoView()
    })
    return () => cancelAnimationFrame(frame)
  }, [apiRef, page, loading])
}

/** Lets a grid that is as high as its rows work in a page that scrolls. */
export function usePageScrolling(apiRef: RefObject<GridApi | null>, page: number, loading = false) {
  useTopOfTurnedPage(apiRef, page, loading)
  useEffect(() => {
    const grid = apiRef.current?.rootElementRef.current
    if (!grid) return
    const handleScroll = (event: Event) => placeHeader(grid, event)
    // the grid itself scrolls only what is inside it, and gives cells their place there in the next frame
    const followFocus = ({ target }: FocusEvent) => {
      const isByKey = apiRef.current?.state.keyboardUse.active // browsers don't count Ctrl+End after a click
      if (isByKey) requestAnimationFrame(() => (target as Element).scrollIntoView({ block: 'nearest' }))
    }
    const options = { capture: true, passive: true }
    window.addEventListener('scroll', handleScroll, options)
    grid.addEventListener('focusin', followFocus)
    return () => {
      window.removeEventListener('scroll', handleScroll, options)
      grid.removeEventListener('focusin', followFocus)
    }
  }, [apiRef])
}
