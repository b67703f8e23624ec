/*
 * Hangs a themed popover from the lower left corner of an element: `below` is both the anchor and
 * the open flag, so null closes it. Other popover props pass through.
 */
import Popover, { type PopoverProps } from '@mui/material/Popover'
import { styled } from 'kits/settings-theme/themeIndex'

const Sheet = styled(Popover)(({ theme: { color, shadow } }) => ({
  '& > .MuiPopover-paper': {
    backgroundColor: color.neutral[600],
    backgroundImage: 'none',
    boxShadow: shadow.big,
    color: color.white,
  },
}))

interface FieldPopoverProps extends Omit<PopoverProps, 'open' | 'anchorEl'> {
  /** The field that it hangs from, while it is open. */
  below: Element | null
}

/**
 * `open` and `anchorEl` follow the spread, so `below` alone decides them, while the origin and the
 * transition are defaults that a caller can replace.
 */
export const FieldPopover = ({ below, ...rest }: FieldPopoverProps) => (
  <Sheet
    anchorOrigin={{ vertical: 'bottom', horizontal: 'left' }}
    transitionDuration={{ enter: 350, exit: 0 }}
    {...rest}
    open={!!below}
    anchorEl={below}
  />
)
