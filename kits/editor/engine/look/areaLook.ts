import { keyframes } from '@emotion/react'
import type { Theme } from '@mui/material/styles'
import { contentStyles, mentionChip } from 'kits/content/HTMLContentContainer'
import { readableInk } from 'kits/settings-theme/themeIndex'

const black = ['#000', 'rgb(0, 0, 0)', 'black'].flatMap((name) => [`color:${name}`, `color: ${name}`])

const APART = ':is(audio, hr, iframe, table, video)'
/** The component marks the caret behind it when the text loses the focus. */
const endsApart = ['>', '> .pasted-cleaned:last-child >']
  .flatMap((within) =>
    [':last-child', ' + [data-jodit-selection_marker]:last-child'].map((end) => within + APART + end),
  )
  .join()

const blink = keyframes({ '50%': { opacity: 0 } })

/** Stored colours are meant for a white page, and must stay as they are: a dark one only keeps words from vanishing. */
const darkPageLook = ({ color }: Theme) => ({
  [black.map((style) => `[style*="${style}"]`).join()]: { color: 'inherit !important' },
  '[style*="background"], [bgcolor]': { color: color.white }, // the dark one
})

/** The text, and what the component lays over pictures and tables in it. */
export const areaLook = (theme: Theme) => {
  const { color } = theme
  const handle = 12
  const edge = -handle / 2
  return {
    '.jodit-container': { '--jd-resizer-handle-size': `${handle}px` }, // menus keep clear of them
    '[class*=workplace-slot_center]': { display: 'flex', flex: 'auto', minHeight: 0 },
    // The text scrolls within it, and frames and lines over that stay where the component measures them.
    '.jodit-workplace': {
      position: 'relative',
      display: 'flex',
      flex: 'auto',
      minWidth: 0,
      minHeight: 0,
      overflow: 'clip',
    },
    '.jodit-wysiwyg': {
      '--marked-cell': color.primary,
      position: 'relative',
      flex: 'auto',
      minWidth: 0,
      overflow: 'auto',
      boxSizing: 'border-box',
      padding: '0.5rem 0.75rem',
      outline: 0,
      overflowWrap: 'break-word',
      contain: 'paint', // whatever the styles in a text say, it stays in its place
      ...contentStyles(theme),
      ...(theme.palette.mode === 'dark' && darkPageLook(theme)),
      '&[data-empty]::before': {
        content: 'attr(data-placeholder)',
        position: 'absolute',
        color: color.neutral[500],
        pointerEvents: 'none',
      },
      // Room for the caret, whether it stands there or not: a button below would move as the text loses the focus to it.
      [`&:has(${endsApart})::after`]: { content: '""', display: 'block', height: '1.5em', pointerEvents: 'none' },
      '&[data-caret-apart]': { caretColor: 'transparent' },
      '&[data-caret-apart]:focus::after': {
        content: '""',
        pointerEvents: 'none',
        animation: `${blink} 1s step-end infinite`,
      },
      // as in the line that the next letter opens
      '&[data-caret-apart=end]:focus::after': { display: 'block', height: '1.5em', borderLeft: '1px solid' },
      '&[data-caret-apart=between]:focus::after': {
        position: 'absolute',
        top: 'calc(var(--caret-top) - 1px)',
        left: 'var(--caret-left)',
        width: '1.25rem',
        height: 3,
        background: readableInk(color.primary, theme),
      },
      // as a block of its own it shows none of the blanks that it holds around its word
      'span.fr-tribute': { ...mentionChip(theme), display: 'inline-block', maxWidth: '100%', boxSizing: 'border-box' },
      img: { cursor: 'pointer' },
      // within it the component puts a box of its own around the frame
      '.fr-video': { 'jodit[data-jodit-temp]': { display: 'inline-block !important' }, iframe: { border: 0 } },
      // Browsers that show no document in a sandbox would say here that the page has been blocked.
      'jodit:has(> [data-own-document])': {
        position: 'relative',
        boxSizing: 'border-box',
        maxWidth: '100%',
        border: `1px solid ${color.neutral[300]}`,
        borderRadius: 6,
        backgroundColor: color.neutral[100],
        '&::before': {
          content: '"PDF"',
          position: 'absolute',
          inset: 0,
          display: 'grid',
          placeContent: 'center',
          color: color.neutral[500],
          fontWeight: 600,
        },
        iframe: { opacity: 0 },
      },
      '[contenteditable=false]': { cursor: 'default' },
    },
    '.jodit-resizer-layer': { position: 'absolute', inset: 0, overflow: 'hidden', pointerEvents: 'none' },
    '.jodit-resizer': {
      position: 'absolute',
      boxSizing: 'border-box',
      outline: `2px solid ${color.primary}`,
      pointerEvents: 'none',
      '& > span': {
        position: 'absolute',
        top: '50%',
        left: '50%',
        padding: '0 0.5rem',
        borderRadius: 6,
        transform: 'translate(-50%, -50%)',
        background: color.neutral[600],
        color: color.white,
        fontSize: '0.75rem',
        lineHeight: '1.5rem',
        whiteSpace: 'nowrap',
        opacity: 0,
        transition: 'opacity 200ms',
      },
      '& > div': {
        position: 'absolute',
        width: handle,
        height: handle,
        border: `2px solid ${color.white}`,
        borderRadius: '50%',
        boxSizing: 'border-box',
        background: color.primary,
        pointerEvents: 'auto',
        touchAction: 'none',
      },
      '& > div:nth-of-type(1)': { top: edge, left: edge, cursor: 'nwse-resize' },
      '& > div:nth-of-type(2)': { top: edge, right: edge, cursor: 'nesw-resize' },
      '& > div:nth-of-type(3)': { right: edge, bottom: edge, cursor: 'nwse-resize' },
      '& > div:nth-of-type(4)': { bottom: edge, left: edge, cursor: 'nesw-resize' },
    },
    '.jodit-table-resizer': {
      position: 'absolute',
      zIndex: 3,
      width: 8,
      marginLeft: -4,
      cursor: 'col-resize',
      '&:hover, &.jodit-table-resizer_moved': { background: color.primary, opacity: 0.5 },
    },
    '.jodit_lock': { userSelect: 'none' },
  } as const
}
