import { pick } from 'es-toolkit/object'
import type { PreviewSettings, Settings } from 'kits/settings-theme/settingsIndex'
import { type NeutralPalette, readColor, type SidebarPalette, sidebarKeys } from 'kits/settings-theme/themeIndex'
import type { RecordRules } from '~/_components/RecordForm/takeOverChanges'

export interface Picture {
  /** One that was picked and isn't saved. */
  file: File | null
  url: string
}

/** What administrators choose for their tenant. Colours are "#" and six digits. */
export interface BrandingValues {
  appIcon: Picture
  /** Stored as the tenant's logo. */
  appBanner: Picture
  appName: string
  primaryColor: string
  secondaryColor: string | null
  errorColor: string | null
  customNeutralPalette: NeutralPalette
  /** Without one the sidebar follows the neutral shades. */
  sidebarPalette: SidebarPalette | null
}

/** Who changes one shade leaves the others to their colleagues. */
export const brandingRules: RecordRules<BrandingValues> = { records: { customNeutralPalette: {}, sidebarPalette: {} } }

/** As colour pickers write it. */
export const toHex = (color?: string | null) => readColor(color)?.hexString.toUpperCase() ?? null

export function toBrandingValues({ app, theme }: Pick<Settings, 'app' | 'theme'>): BrandingValues {
  const { primary, secondary, errorColor, neutral, sidebarCustom } = theme.color
  return {
    appIcon: { file: null, url: app.app_icon_url ?? '' },
    appBanner: { file: null, url: app.app_logo ?? '' },
    appName: app.app_name,
    primaryColor: toHex(primary)!,
    secondaryColor: toHex(secondary),
    errorColor: toHex(errorColor),
    customNeutralPalette: neutral,
    sidebarPalette: sidebarCustom ? pick(sidebarCustom, sidebarKeys) : null,
  }
}

const colorNames = ['primaryColor', 'secondaryColor', 'errorColor', 'customNeutralPalette', 'sidebarPalette'] as const
export const toPreviewSettings = (values: BrandingValues): PreviewSettings => pick(values, colorNames)

/** There is something new to look at: pictures don't count, nor what was only switched off. */
export const isModified = (values: BrandingValues, changes: Partial<Record<keyof BrandingValues, unknown>>) =>
  [...colorNames, 'appName' as const].some((key) => key in changes && values[key])
