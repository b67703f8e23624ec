import { ThemeProvider as MuiThemeProvider } from '@mui/material/styles'
import { type ReactNode, useMemo } from 'react'
import { createMuiTheme } from './muiTheme'
import type { Theme } from './tokens'

export interface ThemeProviderProps {
  /** The tokens, or what `useTheme` answers, to carry a theme into a separate tree. */
  theme: Theme
  children?: ReactNode
}

/** Hands the tokens to our styled elements and to those of the UI kit. */
export function ThemeProvider({ theme, children }: ThemeProviderProps) {
  const muiTheme = useMemo(() => createMuiTheme(theme), [theme])
  return <MuiThemeProvider theme={muiTheme}>{children}</MuiThemeProvider>
}
