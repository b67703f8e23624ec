import { clamp } from 'es-toolkit'
import type { ResizableProps } from 're-resizable'
import type { ComponentProps, ComponentType, KeyboardEvent } from 'react'
import { handleStyles, type RightHandle } from './ResizeHandles'

/** How far an arrow key moves the edge, in px. */
const STEP = 20

interface Edge {
  side: 'left' | 'right'
  name: string
  Handle: ComponentType<ComponentProps<typeof RightHandle>>
  /** Of the whole pane, as are the limits. */
  width: number
  limits: readonly [min: number, max: number]
  setWidth: (width: number) => void
}

/** For a `Resizable`: one of its edges can be dragged, and moved by the arrow keys. */
export function edgeProps({ side, name, Handle, width, limits: [min, max], setWidth }: Edge) {
  const [wider, narrower] = side === 'left' ? ['ArrowLeft', 'ArrowRight'] : ['ArrowRight', 'ArrowLeft']
  const handleKeyDown = ({ key }: KeyboardEvent) => {
    const step = key === wider ? STEP : key === narrower ? -STEP : 0
    if (step) setWidth(clamp(width + step, min, max))
  }
  const handle = (
    <Handle
      role="separator"
      tabIndex={0}
      aria-label={name}
      aria-orientation="vertical"
      aria-valuenow={width}
      aria-valuemin={min}
      aria-valuemax={max}
      onKeyDown={handleKeyDown}
    />
  )
  return {
    minWidth: min,
    maxWidth: max,
    enable: { [side]: true },
    handleStyles,
    handleComponent: { [side]: handle },
    // A press that moves nothing chooses no width.
    onResizeStop: (_event, _direction, pane, moved) => void (moved.width && setWidth(pane.offsetWidth)),
  } satisfies ResizableProps
}
