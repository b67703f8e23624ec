/*
 * Styles the three layers of a button: the frame, the row that lays out its content, and the ring
 * that shows focus. `ButtonFrame` takes its colours from `buttonLook` and chooses among them by
 * state. The ring is coloured by the frame's selector `> span > .focus-ring`, so it has to be a
 * direct child of the row, and the row of the frame.
 */
import { readableInk, styled } from 'kits/settings-theme/themeIndex'
import { type ButtonFlags, buttonLook } from './buttonLook'

export interface ButtonFrameProps extends ButtonFlags {
  /** Draws the pressed look permanently. */
  active?: boolean
  withBorder?: boolean
  /** Leaves 0.5rem below the button. */
  padded?: boolean
  /** Any CSS width. */
  width?: string
  /**
   * Drops the right padding, so that the icon reaches the edge.
   */
  hasRightIcon: boolean
}

/**
 * Props that only feed the styles. A new one must be added here as well, or it ends up as an
 * attribute of the DOM element.
 */
const own = new Set<PropertyKey>([
  'secondary',
  'tertiary',
  'quaternary',
  'active',
  'withBorder',
  'padded',
  'width',
  'hasRightIcon',
])

/**
 * The padding depends on width and icon: `100%` without a right icon gives `0 0.5rem 0 0.5rem`,
 * `10rem` with one gives `0 0 0 0`. The rule for `:active` has to follow the one for `:hover`:
 * both are equally specific, so the later wins while a hovered button is pressed.
 */
export const ButtonFrame = styled('button', { shouldForwardProp: (name) => !own.has(name) })<ButtonFrameProps>(
  ({ theme, active, withBorder, padded, width = '100%', hasRightIcon, ...flags }) => {
    const { text, background, hover, pressed, flat } = buttonLook(theme.color, flags)
    return {
      position: 'relative',
      boxSizing: 'border-box',
      width,
      height: '2.5rem',
      margin: padded ? '0 0 0.5rem' : 0,
      padding: `0 ${hasRightIcon ? 0 : '0.5rem'} 0 ${width === '100%' ? '0.5rem' : 0}`,
      border: withBorder ? `0.125rem solid ${theme.color.neutral[200]}` : 0,
      borderRadius: 6,
      boxShadow: flat ? 'none' : theme.shadow.medium,
      backgroundColor: active ? pressed : background,
      color: text,
      font: `${theme.font.style} bold 0.875rem/1rem ${theme.font.family}`,
      cursor: 'pointer',
      userSelect: 'none',
      outline: 'none',
      WebkitTapHighlightColor: 'transparent',
      transition: 'background-color 150ms',
      '&:disabled': { opacity: 0.7, cursor: 'default' },
      '@media (hover: hover)': { '&:hover:enabled': { backgroundColor: active ? pressed : hover } },
      '&:active:enabled': { backgroundColor: pressed },
      '&:focus > span > .focus-ring': { borderColor: readableInk(theme.color.primary, theme) },
    }
  },
)

export const ButtonRow = styled('span', { shouldForwardProp: (name) => name !== 'center' })<{ center: boolean }>(
  ({ center }) => ({
    display: 'flex',
    alignItems: 'center',
    justifyContent: center ? 'center' : 'space-between',
    height: '100%',
    textAlign: center ? 'center' : 'left',
  }),
)

/**
 * Placed against the frame, whose position is relative. On a button without a border it reaches
 * 4px out and is 2px thick, which leaves a gap of 2px. The border is there but transparent before
 * focus, and the part outside takes no clicks.
 */
export const FocusRing = styled('span')({
  position: 'absolute',
  inset: -4,
  border: '2px solid transparent',
  borderRadius: 8,
  pointerEvents: 'none',
})
