import { type Theme, ThemeProvider } from '@mui/material/styles'
import { defaultTheme } from 'kits/settings-theme/themeIndex'
import type { ComponentType } from 'react'

const formControlsTheme = (outer: Theme): Theme => ({
  ...outer,
  typography: { ...outer.typography, fontFamily: defaultTheme.font.family },
  components: { ...outer.components, MuiButtonBase: { defaultProps: { disableRipple: true } } },
})

/** Gives the UI kit's controls our font and takes their ripples away; applied once, around the whole client. */
export const withFormControlsTheme = <Props extends object>(Inner: ComponentType<Props>) =>
  function FormControlsTheme(props: Props) {
    return (
      <ThemeProvider theme={formControlsTheme}>
        <Inner {...props} />
      </ThemeProvider>
    )
  }
