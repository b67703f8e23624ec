export const neutralShades = [50, 100, 200, 300, 400, 500, 600, 700] as const
export type NeutralPalette = Record<(typeof neutralShades)[number], string>

export const sidebarKeys = [
  'backgroundColor',
  'selectColor',
  'textColor',
  'textSelectedColor',
  'iconColor',
  'iconSelectedColor',
] as const
export type SidebarPalette = Record<(typeof sidebarKeys)[number], string>

/** The record from which every styled element takes its colours, sizes, shadows, breakpoints and font. */
export interface Theme {
  color: {
    primary: string
    /** Readable on the primary colour. */
    primaryText: string
    secondary?: string
    /** The secondary colour, or the primary one of a tenant that has none. */
    derivedSecondary: string
    derivedSecondaryText: string
    neutral: NeutralPalette
    /** Background of pages and cards; dark in dark mode. */
    white: string
    sidebar: string
    sidebarSelected: string
    sidebarCustom?: SidebarPalette | null
    errorColor?: string
    /** Picked by a number modulo the length of the list. */
    indexedBackgrounds: string[]
  }
  dimensions: {
    headerHeight: string
    lockedSidebarWidth: number
    unlockedSidebarWidth: number
    rightDrawerPost: number
    rightDrawerUser: number
  }
  shadow: Record<'header' | 'light' | 'medium' | 'big' | 'dark' | 'darkUpward' | 'inner', string>
  mediaBreakpoints: { mobile: string; tablet: string }
  font: { family: string; style: string }
}
