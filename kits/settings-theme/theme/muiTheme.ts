import { createTheme, type Theme as MuiTheme } from '@mui/material/styles'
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
  return createTheme({
    palette: {
      // A page that needs white text is a dark one.
      mode: describeColor(white).contrast === '#ffffff' ? 'dark' : 'light',
      primary: { main: color.primary, contrastText: color.primaryText },
      secondary: { main: color.derivedSecondary, contrastText: color.derivedSecondaryText },
      background: { default: white, paper: white },
      text: { primary: neutral[600], secondary: neutral[500], disabled: neutral[400] },
      divider: neutral[200],
    },
    typography: { fontFamily: font.family, button: { textTransform: 'none' } },
    shape: { borderRadius: 6 },
    // Above the editor's pop-up layer (10000) and popovers.
    zIndex: { tooltip: 20000 },
    motion: { reducedMotion: 'system' },
    // A tenant's colour may be as pale as the page; the text's colour makes the ring visible on it.
    focusVisible: { outlineColor: `color-mix(in srgb, ${color.primary}, ${neutral[600]})` },
    color,
    dimensions,
    shadow,
    mediaBreakpoints,
    font,
  })
}
