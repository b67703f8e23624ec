import { styled } from 'kits/settings-theme/themeIndex'

/** The frame of a widget: its buttons in one row. */
export const StyledContainer = styled('div')(({ theme: { color, shape } }) => ({
  display: 'inline-flex',
  boxSizing: 'border-box',
  alignItems: 'stretch',
  height: '2.25rem',
  border: `2px solid ${color.neutral[200]}`,
  borderRadius: shape.borderRadius,
  color: color.neutral[600],
}))

export const WidgetButton = styled('button')(({ theme: { color } }) => ({
  position: 'relative',
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  gap: '0.5rem',
  minWidth: '2.5rem',
  padding: '0 0.5rem',
  border: 0,
  background: 'none',
  color: 'inherit',
  font: 'inherit',
  fontSize: '0.875rem',
  fontVariantNumeric: 'tabular-nums',
  cursor: 'pointer',
  transition: 'background-color 150ms',
  '@media (hover: hover)': { '&:hover': { backgroundColor: color.neutral[50] } },
  '&[aria-expanded=true], &:active': { backgroundColor: color.neutral[100] },
  '&[aria-disabled=true]': { cursor: 'default' },
  '& + &': { borderLeft: `2px solid ${color.neutral[200]}` },
  // room for a thumb
  '&::after': { content: '""', position: 'absolute', inset: '-0.25rem 0' },
}))
