/*
 * Builds the rules for the widget's list views from the theme, keyed by the class names that
 * `widgetClasses` hands out. The colour of an event comes in through the CSS variable
 * `--fc-event-color`, so one rule serves them all.
 */
import type { Theme } from '@mui/material/styles'
import { readableInk } from 'kits/settings-theme/themeIndex'

/** The events of a day, a week or a month below one another. */
export function agendaStyles(theme: Theme) {
  const { color, mediaBreakpoints } = theme
  // The notice for an empty list is hidden below an element with `data-is-unknown`, as no events
  // may then only mean no answer yet; `visibility` keeps its space. `as const` keeps values such
  // as 'column' as literal types, which style typings ask for.
  return {
    '.calendar-agenda-day': {
      padding: '1rem 1rem 0.25rem',
      background: color.white,
      color: color.neutral[500],
      fontSize: '0.875rem',
      fontWeight: 600,
      '&[aria-current]': { color: readableInk(color.primary, theme) },
    },
    '.calendar-agenda-event': {
      gap: '0.75rem',
      margin: '0.25rem 1rem',
      padding: '0.5rem 0.75rem',
      borderLeft: '0.25rem solid var(--fc-event-color)',
      borderRadius: '0.25rem',
      background: color.neutral[50],
      cursor: 'pointer',
      '&:hover': { background: color.neutral[100] },
      '.calendar-event': {
        display: 'flex',
        columnGap: '0.75rem',
        overflowWrap: 'anywhere',
        [`@media ${mediaBreakpoints.mobile}`]: { flexDirection: 'column' },
      },
    },
    '.calendar-no-events': {
      display: 'flex',
      alignItems: 'center',
      justifyContent: 'center',
      '[data-is-unknown] &': { visibility: 'hidden' },
    },
  } as const
}
