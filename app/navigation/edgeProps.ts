import { clamp } from 'es-toolkit'
import type { KeyboardEvent } from 'react'

/** How far an arrow key moves an edge, in px. */
const STEP = 20

interface Edge {
  name: string
  /** Of the pane that the edge belongs to. */
  side: 'left' | 'right'
  width: number
  limits: readonly [min: number, max: number]
  setWidth: (width: number) => void
}

/** Lets the arrow keys move an edge that members can drag. */
export function edgeProps({ name, side, width, limits: [min, max], setWidth }: Edge) {
  const [wider, narrower] = side === 'left' ? ['ArrowLeft', 'ArrowRight'] : ['ArrowRight', 'ArrowLeft']
  return {
    role: 'separator',
    tabIndex: 0,
    'aria-label': name,
    'aria-orientation': 'vertical',
    'aria-valuenow': width,
    'aria-valuemin': min,
    'aria-valuemax': max,
    onKeyDown({ key }: KeyboardEvent) {
      const step = key === wider ? STEP : key === narrower ? -STEP : 0
      if (step) setWidth(clamp(width + step, min, max))
    },
  } as const
}
