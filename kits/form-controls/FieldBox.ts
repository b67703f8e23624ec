/*
 * Styles the frame around a native input or textarea, which is stripped of its own border,
 * background and outline. State is partly read from the content: an invalid element inside gives
 * the frame an error ring, and focus replaces that ring, as its rule comes later with equal
 * weight. The order of the element rules matters likewise: the later ones undo the left padding
 * after an adornment and the fixed height for a textarea.
 */
import { readableInk, styled } from 'kits/settings-theme/themeIndex'

interface FieldBoxProps {
  fullWidth: boolean
  isDark: boolean
  /**
   * Only fades the frame and stops text selection; the native element has to be disabled itself.
   */
  isDisabled?: boolean
}

/**
 * Has to name each prop of FieldBoxProps, since whatever isn't listed is passed on to the div.
 */
const own = new Set<PropertyKey>(['fullWidth', 'isDark', 'isDisabled'])

/** The frame that looks like the field; the native element in it has no look of its own. */
export const FieldBox = styled('div', { shouldForwardProp: (name) => !own.has(name) })<FieldBoxProps>(
  ({ theme, theme: { color, shadow, font }, fullWidth, isDark, isDisabled }) => ({
    position: 'relative',
    display: 'flex',
    alignItems: 'center',
    boxSizing: 'border-box',
    width: fullWidth ? '100%' : 'fit-content',
    minWidth: 0,
    minHeight: '2.5rem',
    borderRadius: 6,
    backgroundColor: isDark ? color.neutral[700] : color.neutral[100],
    color: isDark ? color.neutral[300] : color.neutral[600],
    boxShadow: isDark ? 'none' : shadow.inner,
    transition: 'box-shadow 150ms',
    '&:has([aria-invalid=true])': { boxShadow: `0 0 0 2px ${color.errorColor || color.primary}` },
    '&:focus-within': {
      boxShadow: isDark
        ? `inset 0 -2px ${color.neutral[400]}`
        : readableInk(color.primary, theme).map((ink) => `0 0 0 2px ${ink}`),
    },
    ...(isDisabled && { opacity: 0.5, userSelect: 'none' }),
    '& > input, & > textarea': {
      flex: 1,
      boxSizing: 'border-box',
      minWidth: 0,
      height: '2.5rem',
      margin: 0,
      padding: '0 0.5rem',
      border: 0,
      outline: 'none',
      background: 'none',
      color: 'inherit',
      font: `${font.style} 600 0.875rem/1.25rem ${font.family}`,
      userSelect: 'inherit',
    },
    '& > textarea': {
      fieldSizing: 'content',
      height: 'auto',
      minHeight: '6rem',
      maxHeight: '12rem',
      padding: '0.625rem 0.5rem',
      resize: 'none',
    },
    '& > * + input': { paddingLeft: 0 },
    '& > input[type=file]': { lineHeight: '2.5rem' },
    '& > input::file-selector-button': {
      marginRight: '0.5rem',
      padding: '0.25rem 0.5rem',
      border: 0,
      borderRadius: 6,
      background: color.white,
      color: 'inherit',
      font: 'inherit',
      lineHeight: '1.25rem',
    },
    '& > ::placeholder': { color: isDark ? color.neutral[300] : color.neutral[500], fontWeight: 400, opacity: 1 },
  }),
)
