/** What a colour picker yields; `hex` holds the digits. */
export interface ColorValue {
  hex: string
}
type Palette = Record<string, string | ColorValue>

export interface ThemeInput {
  primaryColor: ColorValue
  secondaryColor?: ColorValue | null
  errorColor?: ColorValue | null
  neutralPalette?: Palette | null
  sidebarPalette?: Palette | null
  appIconFile?: File | null
  appLogoFile?: File | null
  appName?: string | null
}

const isHex = (color: string | ColorValue) =>
  /^#?(?:[\da-f]{3}|[\da-f]{6})$/i.test(typeof color === 'string' ? color : color.hex)
const digits = ({ hex }: ColorValue) => hex.replace('#', '')
const withHash = (color: ColorValue | null | undefined) => (color ? `#${digits(color)}` : '')

/** What of the theme is no colour, by the name that members read; nothing when all is well. */
function findInvalidColor({ primaryColor, secondaryColor, errorColor, neutralPalette, sidebarPalette }: ThemeInput) {
  if (!isHex(primaryColor)) return 'Primary color'
  if (secondaryColor && !isHex(secondaryColor)) return 'Secondary color'
  if (errorColor && !isHex(errorColor)) return 'Error color'
  if (!Object.values(neutralPalette ?? {}).every(isHex)) return 'Neutral Palette'
  if (!Object.values(sidebarPalette ?? {}).every(isHex)) return 'Sidebar Palette'
}

/** The form in which the server takes a theme, or the name of the colour that it couldn't read. */
export function themeSettingsForm(theme: ThemeInput): { form: FormData } | { invalidColor: string } {
  const invalidColor = findInvalidColor(theme)
  if (invalidColor) return { invalidColor }
  const { primaryColor, secondaryColor, errorColor, neutralPalette, sidebarPalette } = theme
  const form = new FormData()
  form.append('theme_color', digits(primaryColor))
  if (secondaryColor) form.append('secondary_theme_color', digits(secondaryColor))
  if (theme.appIconFile) form.append('app_icon', theme.appIconFile)
  if (theme.appLogoFile) form.append('app_logo', theme.appLogoFile)
  if (theme.appName) form.append('app_name', theme.appName)
  if (neutralPalette || sidebarPalette || errorColor) {
    const color = {
      primary: withHash(primaryColor),
      secondary: withHash(secondaryColor),
      neutral: neutralPalette ?? null,
      sidebarCustom: sidebarPalette ?? null,
      errorColor: withHash(errorColor),
    }
    form.append('theme_settings', JSON.stringify({ color }))
  }
  return { form }
}
