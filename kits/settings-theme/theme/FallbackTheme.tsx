import { useTheme } from '@mui/material/styles'
import type { ReactNode } from 'react'
import { useMedia } from '../useMedia'
import { darkTheme } from './darkTheme'
import { defaultTheme } from './defaultTheme'
import { GlobalStyle } from './GlobalStyle'
import { ThemeProvider } from './ThemeProvider'
import type { Theme } from './tokens'

const darkDefault = darkTheme(defaultTheme)

/** Gives what may show before the tenant's settings are there the default look, in the system's colour scheme. */
export function FallbackTheme({ children }: { children: ReactNode }) {
  const isSystemDark = useMedia(['(prefers-color-scheme: dark)'], [true], false)
  const { color }: Partial<Theme> = useTheme()
  if (color) return children
  return (
    <ThemeProvider theme={isSystemDark ? darkDefault : defaultTheme}>
      <GlobalStyle />
      {children}
    </ThemeProvider>
  )
}
