import { styled } from 'kits/settings-theme/themeIndex'

/** Leads the keyboard past a part of the page. Seen only while it has the focus. */
export const SkipButton = styled('button')(({ theme: { color, shadow } }) => ({
  position: 'fixed',
  top: '0.5rem',
  left: '0.5rem',
  zIndex: 3000,
  padding: '0.75rem 1rem',
  border: 0,
  borderRadius: 6,
  background: color.white,
  boxShadow: shadow.big,
  color: color.neutral[600],
  font: 'inherit',
  fontWeight: 600,
  // Not moved away: within a pane that is pulled down it would come into view.
  '&:not(:focus-visible)': { clipPath: 'inset(50%)' },
}))

/** Leads the keyboard past a part of one screen. It shows over the pane that it stands in, clear of the window's header. */
export const InnerSkipButton = styled(SkipButton)(({ theme: { dimensions } }) => ({
  top: `calc(${dimensions.headerHeight} + 0.5rem)`,
  left: 'auto',
  marginLeft: '0.5rem',
}))
