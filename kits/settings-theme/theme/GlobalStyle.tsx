import GlobalStyles from '@mui/material/GlobalStyles'
import type { Theme } from '@mui/material/styles'
import { useEffect } from 'react'
import './forcedColors.css'

/** Areas of another colour set the variable. */
const thumb = ({ neutral }: Theme['color']) => `var(--scrollbar-thumb, ${neutral[300]})`

const pageStyles = ({ color, font, focusVisible, palette, zIndex }: Theme) => ({
  html: {
    background: color.white,
    // fields, scrollbars and pickers that the browser draws follow
    colorScheme: palette.mode,
  },
  'html, body': { margin: 0, width: '100%', height: '100%', fontFamily: font.family, fontStyle: font.style },
  // menus and dialogs hang on the body
  body: { color: color.neutral[600] },
  p: { margin: 0 },
  '#app': { height: '100%' },

  '::-webkit-scrollbar': { width: '0.5rem', height: '0.5rem' },
  '::-webkit-scrollbar-track, ::-webkit-scrollbar-thumb': { borderRadius: '0.375rem' },
  '::-webkit-scrollbar-thumb': { background: thumb(color) },
  // Firefox alone: elsewhere these would switch off the ones above
  '@supports (-moz-appearance: none)': {
    '*': { scrollbarWidth: 'thin', scrollbarColor: `${thumb(color)} transparent` },
  },

  // `:where` lets any element draw a ring of its own
  ':where(:focus-visible)': { ...focusVisible },
  '[data-quiet-focus], [data-quiet-focus]::after': { outline: '0 !important' },

  'input[type="time"]': {
    '&::-webkit-inner-spin-button': { display: 'none' },
    '&::-webkit-calendar-picker-indicator': { opacity: 0 },
  },
  '.tooltip-popper': { zIndex: zIndex.tooltip },

  '@media (prefers-reduced-motion: reduce)': {
    '*, ::before, ::after': {
      // not zero: scripts wait for the end of a transition
      animationDuration: '0.01ms !important',
      animationIterationCount: '1 !important',
      transitionDuration: '0.01ms !important',
      transitionDelay: '0s !important',
      // At its end from the start: this gives each element a transition, and half a change would show for a frame.
      transitionTimingFunction: 'step-start !important',
      scrollBehavior: 'auto !important',
    },
  },
})

/** What takes the focus from a program, or from a click on what stands in it, and is no control. */
const AREA = '[tabindex="-1"]:not(a, button, input, select, textarea, [role]:not([role=group]))'

/** Who has clicked into an area may scroll on by keys: browsers would draw a ring around all of it then. */
function quietenClickedAreas() {
  const note = ({ target }: FocusEvent) => {
    const area = target as Element
    if (area.matches?.(AREA)) area.toggleAttribute('data-quiet-focus', !area.matches(':focus-visible'))
  }
  document.addEventListener('focusin', note)
  return () => document.removeEventListener('focusin', note)
}

/** What holds for the whole page. Elements bring their own styles; the kits theirs. */
export function GlobalStyle() {
  useEffect(quietenClickedAreas, [])
  return <GlobalStyles styles={pageStyles} />
}
