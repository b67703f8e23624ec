import { GridRow, type GridRowProps, gridFocusCellSelector, useGridApiContext, useGridSelector } from '@mui/x-data-grid'
import { sortBy } from 'es-toolkit/array'
import { useLayoutEffect, useRef, useState } from 'react'

/** About as many as a window shows. */
const AT_ONCE = 10
const PER_FRAME = 6

/** By the elements that keep the rows' places. */
const waiting = new Map<Element, () => void>()
let frame = 0

function distanceFromView(place: Element) {
  const { top, bottom } = place.getBoundingClientRect()
  return Math.max(0, -bottom, top - window.innerHeight)
}

function drawNext() {
  // who has scrolled on doesn't wait for what lies above
  for (const place of sortBy([...waiting.keys()], [distanceFromView]).slice(0, PER_FRAME)) {
    waiting.get(place)!()
    waiting.delete(place)
  }
  frame = waiting.size && requestAnimationFrame(drawNext)
}

function drawInTurn(place: Element, draw: () => void) {
  waiting.set(place, draw)
  if (!frame) frame = requestAnimationFrame(drawNext)
  return () => void waiting.delete(place)
}

/** Keeps the place of a row. Who gets there by keyboard doesn't wait for its turn. */
function WaitingRow({ rowId, rowHeight, draw }: Pick<GridRowProps, 'rowId' | 'rowHeight'> & { draw: () => void }) {
  const apiRef = useGridApiContext()
  const isFocused = useGridSelector(apiRef, () => gridFocusCellSelector(apiRef)?.id === rowId)
  const place = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => (isFocused ? draw() : drawInTurn(place.current!, draw)), [isFocused, draw])
  return <div ref={place} style={{ height: rowHeight }} />
}

/** A row of a grid that is as high as all of them: the first come at once, the others a few per frame. */
export function GridRowInTurn(props: GridRowProps) {
  const apiRef = useGridApiContext()
  const [isDrawn, setIsDrawn] = useState(() => apiRef.current.getRowIndexRelativeToVisibleRows(props.rowId) < AT_ONCE)
  const [draw] = useState(() => () => setIsDrawn(true))
  return isDrawn ? <GridRow {...props} /> : <WaitingRow rowId={props.rowId} rowHeight={props.rowHeight} draw={draw} />
}
