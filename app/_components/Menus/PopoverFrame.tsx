import Popover, { type PopoverProps } from '@mui/material/Popover'
import { styled } from 'kits/settings-theme/themeIndex'
import type { MouseEvent } from 'react'

const Layer = styled(Popover)({
  // above everything but tooltips; a `style` outweighs it
  zIndex: 14000,
  // as wide as its rows also where little room is left beside the anchor: it is moved, not squeezed
  '& > .MuiPopover-paper': { width: 'max-content' },
})

const stop = (event: MouseEvent) => event.stopPropagation()

export interface PopoverFrameProps extends Omit<PopoverProps, 'onClose'> {
  /** Gets the event, if there was one. */
  onClose?: (event?: unknown) => void
  /** The side on which menu and anchor are flush. */
  side?: 'left' | 'right'
}

/** The layer of a menu, below the control that opened it. Escape closes it and gives the focus back. */
export const PopoverFrame = ({ side = 'left', ...popover }: PopoverFrameProps) => (
  <Layer
    anchorOrigin={{ vertical: 'bottom', horizontal: side }}
    transformOrigin={{ vertical: 'top', horizontal: side }}
    transitionDuration={0}
    // a menu's clicks, those beside it included, would else reach the list row that holds its button
    onClick={stop}
    {...popover}
  />
)
