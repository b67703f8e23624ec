/*
 * Styles the frame and the buttons from which the widgets for likes and views are built. The two
 * belong together: the frame places the dividing line inside its buttons, and the buttons inherit
 * their colour from the frame.
 */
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
  // with the space that it leaves, a line between its buttons
  gap: 2,
  '& > button + button::before': {
    content: '""',
    position: 'absolute',
    inset: '0 auto 0 -2px',
    width: 2,
    background: color.neutral[200],
  },
}))

/**
 * The relative position anchors both the dividing line and the larger area for touch. With 16px to
 * the rem, the frame's 36px less two borders of 2px leave 32px, and 4px above and below make 40px.
 * The `zIndex` on focus lifts the outline above the neighbouring button.
 */
export const WidgetButton = styled('button')(({ theme: { color } }) => ({
  position: 'relative',
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  gap: '0.5rem',
  minWidth: '2.5rem',
  padding: '0 0.5rem',
  border: 0,
  borderRadius: 4,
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
  '&:focus-visible': { outlineOffset: 0, zIndex: 1 },
  // room for a thumb
  '&::after': { content: '""', position: 'absolute', inset: '-0.25rem 0' },
}))
