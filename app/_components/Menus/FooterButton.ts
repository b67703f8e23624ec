/*
 * Styles a full-width button from the theme, either filled with the primary colour or transparent
 * with a hover shade.
 */
import { styled } from 'kits/settings-theme/themeIndex'

/** A bar under a list that is a button as a whole. */
export const FooterButton = styled('button', { shouldForwardProp: (name) => name !== 'primary' })<{
  /**
   * Only chooses the colours: `shouldForwardProp` keeps it from the `button` element, which has no
   * such attribute.
   */
  primary?: boolean
}>(({ theme: { color }, primary }) => ({
  display: 'flex',
  alignItems: 'center',
  width: '100%',
  minHeight: '2.5rem',
  padding: '0 1rem 0 0',
  border: 0,
  backgroundColor: primary ? color.primary : 'transparent',
  color: primary ? color.primaryText : 'inherit',
  textAlign: 'left',
  cursor: 'pointer',
  transition: 'background-color 150ms',
  '&:focus-visible': { outlineOffset: -4 },
  '@media (hover: hover)': {
    '&:hover': {
      backgroundColor: primary ? `color-mix(in srgb, ${color.primary}, black 10%)` : color.neutral[500],
    },
  },
}))
