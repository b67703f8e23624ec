import { darkTheme, styled, ThemeProvider, useTheme } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useMemo } from 'react'

const Stage = styled('div')(({ theme: { color } }) => ({
  display: 'flex',
  flexDirection: 'column',
  height: '100%',
  background: color.neutral[50],
  color: color.neutral[600],
  '--focus-color': 'currentColor',
}))

/** The dark ground of a call, on light pages too: pictures stand out from it. */
export function CallStage({ children }: { children: ReactNode }) {
  const theme = useTheme()
  const dark = useMemo(() => (theme.palette.mode === 'dark' ? theme : darkTheme(theme)), [theme])
  return (
    <ThemeProvider theme={dark}>
      <Stage>{children}</Stage>
    </ThemeProvider>
  )
}
