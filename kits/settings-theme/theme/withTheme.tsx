/*
 * Wraps a component in the shared style sheets, the theme in force and a box of full size. The
 * theme comes from the settings and goes through `darkTheme` while dark mode is on. `Page` has to
 * stand inside `ThemeProvider`, as its text colour is one of the tokens.
 */
import { type ComponentType, useMemo } from 'react'
import { useSettings } from '../settings/SettingsContext'
import { styled } from '../styled'
import { useDarkMode } from './DarkMode'
import { darkTheme } from './darkTheme'
import { SheetProvider } from './SheetProvider'
import { ThemeProvider } from './ThemeProvider'

const Page = styled('div')(({ theme }) => ({ width: '100%', height: '100%', color: theme.color.neutral[600] }))

/** Draws the element in the tenant's colours, light or dark. */
export const withTheme = <Props extends object>(Component: ComponentType<Props>) =>
  function WithTheme(props: Props) {
    const { theme } = useSettings().settings
    const [enabled] = useDarkMode()
    const isDark = enabled === true || enabled === 1
    // `darkTheme` builds a new object at each call, and `ThemeProvider` would then build its MUI
    // theme anew at each drawing.
    const themeInForce = useMemo(() => (isDark ? darkTheme(theme) : theme), [isDark, theme])
    return (
      <SheetProvider>
        <ThemeProvider theme={themeInForce}>
          <Page>
            <Component {...props} />
          </Page>
        </ThemeProvider>
      </SheetProvider>
    )
  }
