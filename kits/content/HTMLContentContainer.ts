import type { Theme } from '@mui/material/styles'
import { readableInk, styled } from 'kits/settings-theme/themeIndex'

const radius = '0.375rem'
const chip = {
  display: 'inline',
  padding: '0 0.25rem',
  border: 0,
  borderRadius: radius,
  font: 'inherit',
  fontSize: '0.75rem',
  fontWeight: 700,
  lineHeight: '1rem',
  color: 'inherit',
  overflowWrap: 'anywhere',
  userSelect: 'text',
} as const

export const mentionChip = ({ color }: Theme) => ({ ...chip, backgroundColor: color.neutral[50] })

/** How texts look to their readers and in the editor. */
export function contentStyles(theme: Theme) {
  const { color, palette } = theme
  const link = readableInk(color.primary, theme)
  return {
    lineHeight: 1.5, // by the size of the letters: large ones would run into the next line
    'h1, h2, h3, h4, h5, h6': { lineHeight: 1.25 },
    'ul, ol': { listStylePosition: 'outside' },
    a: { color: link },
    'a.fr-primary': { color: link.map((ink) => `${ink} !important`) },
    pre: {
      margin: 0,
      padding: '0.8125rem',
      borderRadius: radius,
      // on a dark page the usual grey is too close to the text
      backgroundColor: color.neutral[palette.mode === 'dark' ? 200 : 300],
      fontFamily: "'Source Code Pro', monospace",
    },
    'pre code': { font: 'inherit' },
    'pre + pre': { marginTop: '0.4rem' },
    'td, th': { minWidth: 0, border: `1px solid ${color.neutral[400]}` },
    'table[border="0"] :is(td, th)': { border: 0 },
    'img.fr-dii': { maxWidth: '100%', marginInline: 0 },
  }
}

/** Pictures that are stored with a text have lines of their own until they get a width. Shows that before they are stored. */
export const picturesToStore = {
  'img:not([style^="width"], [style*=" width"], [style*=";width"])': { display: 'block' },
}

/** The look of a text and of all that stands in it: with styles of its own for each word, long texts come slowly. */
export const HTMLContentContainer = styled('div')(({ theme, theme: { color } }) => ({
  overflowX: 'auto',
  overflowWrap: 'break-word',
  '& > :not(* + *), & > style + *': { marginTop: 0 },
  '& > :last-child': { marginBottom: 0 },
  // The page lays out only what is near the screen.
  '&.is-long > *': { contentVisibility: 'auto', containIntrinsicSize: 'auto 2em' },
  ...contentStyles(theme),

  '.mention-chip': mentionChip(theme),
  '.hashtag-chip': { ...chip, margin: '0 0.25rem 0.25rem', backgroundColor: color.neutral[200] },
  'button.mention-chip, button.hashtag-chip': { cursor: 'pointer' },
  '.long-text-box': {
    boxSizing: 'border-box',
    width: '100%',
    maxHeight: '4rem',
    border: 0,
    borderRadius: radius,
    backgroundColor: color.neutral[50],
    color: 'inherit',
    resize: 'none',
  },
  '.inline-image-box': { display: 'block' },
  '.inline-image': { maxWidth: '100%', cursor: 'pointer', backgroundColor: color.neutral[100] },
}))
