import { createTheme, type Theme as MuiTheme, type Shadows } from '@mui/material/styles'
import { ignoreRepeatedClick } from 'kits/react-tools/isRepeatedClick'
import { describeColor } from './colors'
import type { Theme } from './tokens'

declare module '@mui/material/styles' {
  interface Theme extends Tokens {}
  interface ThemeOptions extends Partial<Tokens> {}
}
type Tokens = Theme

/** One record for both: the UI kit's own elements take their colours from the same tokens as ours. */
export function createMuiTheme({ color, dimensions, shadow, mediaBreakpoints, font }: Theme): MuiTheme {
  const { neutral, white } = color
  // A page that needs white text is a dark one.
  const isDark = describeColor(white).contrast === '#ffffff'
  // Whatever lies over the page stands out alike; on a dark page a shadow alone isn't seen.
  const layerShadow = isDark ? `0 0 0 1px ${neutral[200]}, ${shadow.big}` : shadow.big
  return createTheme({
    palette: {
      mode: isDark ? 'dark' : 'light',
      primary: { main: color.primary, contrastText: color.primaryText },
      secondary: { main: color.derivedSecondary, contrastText: color.derivedSecondaryText },
      background: { default: white, paper: white },
      text: { primary: neutral[600], secondary: neutral[500], disabled: neutral[400] },
      divider: neutral[200],
    },
    typography: {
      fontFamily: font.family,
      body1: { fontWeight: 600, fontSize: '0.875rem', lineHeight: '1.25rem' },
      button: { textTransform: 'none' },
    },
    shape: { borderRadius: 6 },
    shadows: ['none', ...Array(24).fill(layerShadow)] as Shadows,
    // Above the editor's pop-up layer (10000) and popovers.
    zIndex: { tooltip: 20000 },
    motion: { reducedMotion: 'system' },
    // A tenant's colour may be as pale as the page; the text's colour makes the ring visible on it. Bars of other colours
    // set the variable.
    focusVisible: { outlineColor: `var(--focus-color, color-mix(in srgb, ${color.primary} 35%, ${neutral[600]}))` },
    components: {
      // the second click of a double click hits the layer that the first one opened, and would close it again
      MuiBackdrop: { defaultProps: { onClickCapture: ignoreRepeatedClick } },
      MuiPaper: { styleOverrides: { root: { backgroundImage: 'none' } } },
      // the kit makes rows lower on wide screens
      MuiMenuItem: {
        styleOverrides: { root: { minHeight: '2.5rem', '@media (min-width:600px)': { minHeight: '2.5rem' } } },
      },
      MuiTooltip: {
        styleOverrides: {
          tooltip: {
            maxWidth: '20rem',
            padding: '0.375rem 0.625rem',
            backgroundColor: neutral[700],
            color: white,
            fontWeight: 600,
            fontSize: '0.8125rem',
            lineHeight: '1.125rem',
            overflowWrap: 'anywhere',
          },
          arrow: { color: neutral[700] },
        },
      },
    },
    color,
    dimensions,
    shadow,
    mediaBreakpoints,
    font,
  })
}
