/*
 * Holds the shared styles of filter chips: the box, its text and the wrapping row around them.
 */
import { styled, T6 } from 'kits/settings-theme/themeIndex'

/** The look of all filters that are set. */
export const Chip = styled('span')(({ theme: { color } }) => ({
  display: 'inline-flex',
  alignItems: 'center',
  maxWidth: '100%',
  minHeight: '2rem',
  borderRadius: 6,
  background: color.neutral[100],
  color: color.neutral[600],
  '&[data-secondary]': { background: color.neutral[200] },
  '& .icon': { fontSize: '0.875rem' },
}))
/**
 * Lets a long value without spaces break inside the chip instead of widening it.
 */
export const ChipText = styled(T6)({ padding: '0.25rem 0.5rem', minWidth: 0, overflowWrap: 'anywhere' })
export const ChipRow = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: '0.5rem' })
