import { GridRow, type GridRowProps, gridFocusCellSelector, useGridApiContext, useGridSelector } from '@mui/x-data-grid'
import { useLayoutEffect, useState } from 'react'

/** About as many as a window shows. */
const AT_ONCE = 10
const PER_FRAME = 6

const waiting = new Set<() => void>()
let frame = 0

function drawNext() {
  for (const draw of [...waiting].slice(0, PER_FRAME)) {
    waiting.delete(draw)
    draw()
  }
  frame = waiting.size && requestAnimationFrame(drawNext)
}

function drawInTurn(draw: () => void) {
  waiting.add(draw)
  if (!frame) frame = requestAnimationFrame(drawNext)
  return () => void waiting.delete(draw)
}

/** Keeps the place of a row. Who gets there by keyboard doesn't wait for its turn. */
function WaitingRow({ rowId, rowHeight, draw }: Pick<GridRowProps, 'rowId' | 'rowHeight'> & { draw: () => void }) {
  const apiRef = useGridApiContext()
  const isFocused = useGridSelector(apiRef, () => gridFocusCellSelector(apiRef)?.id === rowId)
  useLayoutEffect(() => (isFocused ? draw() : drawInTurn(draw)), [isFocused, draw])
  return <div style={{ height: rowHeight }} />
}

/** A row of a grid that is as high as all of them: the first come at once, the others a few per frame. */
export function GridRowInTurn(props: GridRowProps) {
  const apiRef = useGridApiContext()
  const [isDrawn, setIsDrawn] = useState(() => apiRef.current.getRowIndexRelativeToVisibleRows(props.rowId) < AT_ONCE)
  const [draw] = useState(() => () => setIsDrawn(true))
  return isDrawn ? <GridRow {...props} /> : <WaitingRow rowId={props.rowId} rowHeight={props.rowHeight} draw={draw} />
}
