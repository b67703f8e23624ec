import type { ThemeSettings } from '../../../kits/settings-theme/theme/themeFromSettings.ts'

/** What the administrators saved on the branding page; it overrules the two colours of the configuration. */
export const createTheme = (): ThemeSettings => ({
  color: {
    primary: '#1F7A6C',
    secondary: '#33709C',
    neutral: {
      50: '#F2F5F5',
      100: '#E6EBEB',
      200: '#D5DDDD',
      300: '#AFBBBC',
      400: '#647A77',
      500: '#455855',
      600: '#2E403D',
      700: '#161D1C',
    },
    // dark on a dark page too, where the neutral shades would make it light
    sidebarCustom: {
      backgroundColor: '#12302D',
      selectColor: '#24524C',
      textColor: '#D6E6E3',
      textSelectedColor: '#FFFFFF',
      iconColor: '#A3C2BC',
      iconSelectedColor: '#FFFFFF',
    },
    errorColor: '#D93838',
  },
})
