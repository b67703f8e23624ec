/*
 * Builds the rules for the month grid and its popover from the theme, keyed by the class names in
 * `widgetClasses`. The event's colour is read from `--fc-event-color` in the browser, so one rule
 * fits events of different colours. Rules below `.calendar-day` reach the grid alone, because
 * cells in the popover don't get that class: there an event can wrap and show all its parts.
 */
import type { Theme } from '@mui/material/styles'

/**
 * Spread first, so that a block can override it. Days of another month get back to weight 400
 * through a selector of two classes, which outweighs the single class that sets 700.
 */
const small = { fontSize: '0.75rem', fontWeight: 700 }

/** The month's grid, and the popover with the events of a day that has too many for it. */
export function monthStyles({ color, shadows }: Theme) {
  /** A tint of the event's colour: the text can be read on it, whatever colour that is. */
  const tint = (share: number) => `color-mix(in srgb, var(--fc-event-color) ${share}%, ${color.white})`
  const line = `1px solid ${color.neutral[100]}`
  // Order counts where selectors weigh the same: the rule for today follows the one for other
  // months, so its text colour wins on a day that is both. In the grid an event shows only its
  // first child, cut with an ellipsis, as `& > * + *` hides those after it. `tint(18)` mixes 18%
  // of the event's colour with 82% white. The popover is 18rem wide, or 288px at a root size of
  // 16px, and gets narrower in windows below 308px.
  return {
    '.calendar-day-name': { ...small, padding: '0.5rem 0', color: color.neutral[500] },
    '.calendar-week, .calendar-day': { border: line },
    '.calendar-day-number': {
      ...small,
      width: '1.5rem',
      margin: '0.125rem auto',
      borderRadius: '50%',
      lineHeight: '1.5rem',
      textAlign: 'center',
    },
    '.calendar-other-month .calendar-day-number': { color: color.neutral[500], fontWeight: 400 },
    '.calendar-today .calendar-day-number': { background: color.primary, color: color.primaryText },
    '.calendar-dragged-days': { background: `color-mix(in srgb, ${color.primary} 20%, transparent)` },
    '.calendar-label': {
      margin: '0 0.125rem 0.125rem',
      padding: '0 0.25rem',
      borderLeft: '0.1875rem solid var(--fc-event-color)',
      borderRadius: '0.25rem',
      background: tint(18),
      cursor: 'pointer',
      '&:hover': { background: tint(30) },
    },
    '.calendar-day .calendar-event': {
      overflow: 'hidden',
      whiteSpace: 'nowrap',
      '& > *': { overflow: 'hidden', fontSize: '0.75rem', textOverflow: 'ellipsis' },
      '& > * + *': { display: 'none' },
    },
    '.calendar-more': {
      ...small,
      margin: '0 0.125rem',
      padding: '0 0.25rem',
      borderRadius: '0.25rem',
      lineHeight: '1.25rem',
      '&:hover': { background: color.neutral[100] },
    },
    '.calendar-popover': {
      // Beside its day, but in the middle: the widget would let it run out of the window.
      position: 'fixed !important',
      top: '50% !important',
      translate: '0 -50%',
      boxSizing: 'border-box',
      width: '18rem',
      maxWidth: 'calc(100vw - 1.25rem)',
      maxHeight: '60vh',
      padding: '0 0.5rem 0.5rem',
      overflowY: 'auto',
      overflowWrap: 'anywhere',
      borderRadius: '0.375rem',
      background: color.white,
      color: color.neutral[600],
      boxShadow: shadows[1],
      '.calendar-label': { padding: '0.375rem 0.5rem' },
    },
    '.calendar-popover-title': { fontSize: '0.875rem', fontWeight: 600, lineHeight: '2.5rem' },
    '.calendar-popover-close': {
      position: 'absolute',
      top: 0,
      right: 0,
      justifyContent: 'center',
      width: '2.5rem',
      height: '2.5rem',
      border: 0,
      background: 'none',
      color: 'inherit',
      fontSize: '1.5rem',
      outlineOffset: '-0.25rem',
    },
  } as const
}
