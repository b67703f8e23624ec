import { type ColorDescription, describeColor } from './colors'
import { defaultNeutralPalette, defaultPrimaryColor, defaultTheme } from './defaultTheme'
import type { NeutralPalette, SidebarPalette, Theme } from './tokens'

/** The colours that an administrator saved on the branding page. */
export interface ThemeSettings {
  color?: {
    primary?: string | null
    secondary?: string | null
    neutral?: NeutralPalette | null
    sidebarCustom?: SidebarPalette | null
    errorColor?: string | null
  }
}

export interface ThemeSource {
  theme_settings?: ThemeSettings | null
  app_settings?: { theme_color_a?: string | null; theme_color_b?: string | null }
}

/** Colours are typed in by administrators: one slip must not lock a whole organisation out. */
export function readColor(color?: string | null): ColorDescription | undefined {
  if (!color) return undefined
  const [, red, green, blue] = /^#([0-9a-f])([0-9a-f])([0-9a-f])$/i.exec(color) ?? []
  try {
    return describeColor(red && green && blue ? `#${red}${red}${green}${green}${blue}${blue}` : color)
  } catch {
    return undefined
  }
}

/** Unreadable and missing shades take the default ones. */
function readPalette(palette?: NeutralPalette | null): NeutralPalette {
  const readable = Object.entries(palette ?? {}).filter(([, color]) => readColor(color))
  return { ...defaultNeutralPalette, ...Object.fromEntries(readable) }
}

/** The tenant's tokens. Saved branding wins over the two older colours of the app settings entirely. */
export function themeFromSettings({ theme_settings, app_settings }: ThemeSource): Theme {
  const saved = theme_settings?.color
  const primaryInput = saved ? saved.primary : (app_settings?.theme_color_a ?? defaultPrimaryColor)
  const primary = readColor(primaryInput) ?? describeColor(defaultPrimaryColor)
  const secondary = readColor(saved ? saved.secondary : app_settings?.theme_color_b)
  const derivedSecondary = secondary ?? primary
  const neutral = readPalette(saved?.neutral)
  return {
    ...defaultTheme,
    color: {
      ...defaultTheme.color,
      primary: primary.hexString,
      primaryText: primary.contrast,
      secondary: secondary?.hexString ?? '',
      derivedSecondary: derivedSecondary.hexString,
      derivedSecondaryText: derivedSecondary.contrast,
      neutral,
      sidebar: neutral[600],
      sidebarSelected: neutral[400],
      sidebarCustom: saved?.sidebarCustom,
      errorColor: (saved ? saved.errorColor : primaryInput) ?? '',
    },
  }
}
