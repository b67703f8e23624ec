import { readableInk, styled } from 'kits/settings-theme/themeIndex'

const shown = { opacity: 1, pointerEvents: 'auto' } as const

/** The look of a message and all its parts: with styles of its own for each part, long lists would come slowly. */
export const MessageRow = styled('div')(({ theme, theme: { color, mediaBreakpoints } }) => ({
  display: 'grid',
  gridTemplateColumns: '2rem minmax(0, 1fr)',
  padding: '0 0.5rem',
  color: color.neutral[600],
  '&[data-starts-group]': { paddingTop: '1rem' },
  '.message-body': {
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'flex-start',
    gap: '0.25rem',
    padding: '0.125rem 0',
  },
  '.message-text': {
    position: 'relative',
    display: 'flex',
    alignItems: 'flex-start',
    gap: '0.5rem',
    maxWidth: '100%',
  },
  '.message-words': { flex: '0 1 auto', minWidth: 0 },
  '.message-words[data-is-typed]': { whiteSpace: 'pre-wrap' },
  '.message-files': { position: 'relative', maxWidth: '100%' },
  '.message-file-list': { display: 'flex', flexDirection: 'column', alignItems: 'flex-start', gap: '0.5rem' },
  '[data-is-waiting]': { color: readableInk(color.neutral[400], theme) },
  '[data-is-unsent]': { padding: '0.5rem', border: `1px dashed ${color.neutral[300]}`, borderRadius: 6 },
  '[data-is-held]': { userSelect: 'none', WebkitTouchCallout: 'none' }, // the press is for the menu

  // what can't be seen is in no pointer's way, but keys reach it
  '.message-time, .message-menu, .delete-message-button': {
    opacity: 0,
    pointerEvents: 'none',
    transition: 'opacity 100ms',
  },
  '.message-time': {
    paddingTop: '0.375rem',
    color: readableInk(color.neutral[400], theme),
    fontSize: '0.6875rem',
    lineHeight: '1rem',
    whiteSpace: 'nowrap',
  },
  '.message-menu': { display: 'flex', gap: '0.25rem', borderRadius: 6, color: color.neutral[700] },
  '.message-menu > .icon': { fontSize: '1rem' },
  '.delete-message-button': { position: 'absolute', top: 0, left: 0, transitionDuration: '200ms' },
  '& :is(.message-menu, .delete-message-button):focus-within': shown,

  [`@media ${mediaBreakpoints.mobile}`]: {
    // a row of its own would take room from every text
    '.message-menu': { position: 'absolute', top: 0, right: 0, background: color.white },
  },
  [`@media not all and ${mediaBreakpoints.mobile}`]: {
    gridTemplateColumns: '3rem minmax(0, 1fr)',
    padding: '0 1rem',
    '.message-body': { paddingLeft: '0.75rem', borderLeft: `2px solid ${color.neutral[400]}` },
    '&[data-is-own] .message-body': { borderColor: color.primary },
    '&:hover :is(.message-time, .message-menu), .message-files:hover > .delete-message-button': shown,
  },
}))
