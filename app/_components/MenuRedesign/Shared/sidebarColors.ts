import { getContrastRatio } from '@mui/material/styles'
import type { Theme } from 'kits/settings-theme/themeIndex'

type Shade = keyof Theme['color']['neutral']

/** Whether there is contrast enough for a text. */
function isReadable(color: string, background: string) {
  try {
    return getContrastRatio(color, background) >= 4.5
  } catch {
    return false // an administrator wrote the shade in a way that browsers alone understand
  }
}

/** The colours of the menu as CSS variables: those that the tenant has chosen for it, else shades that can be read. */
export function sidebarColors({
  neutral,
  white,
  sidebar,
  sidebarSelected,
  sidebarCustom: custom,
  ...color
}: Theme['color']) {
  const shades = Object.values(neutral)
  /** The shade nearest to the wanted one that passes; the wanted one if none does. */
  const nearest = (wanted: string, passes: (shade: string) => boolean) => {
    const distance = (shade: string) => Math.abs(shades.indexOf(shade) - shades.indexOf(wanted))
    return [...shades].sort((a, b) => distance(a) - distance(b)).find(passes) ?? wanted
  }
  const background = custom?.backgroundColor || sidebar
  const onSidebar = (shade: Shade) => nearest(neutral[shade], (color) => isReadable(color, background))

  const text = onSidebar(200)
  const selected = nearest(sidebarSelected, (color) => isReadable(color, text))
  return {
    '--menu-background': background,
    '--menu-selected-background': custom?.selectColor || selected,
    '--menu-text': custom?.textColor || text,
    '--menu-selected-text': custom?.textSelectedColor || text,
    '--menu-heading': custom?.textColor || onSidebar(300),
    '--menu-heading-icon': custom?.iconColor || white,
    '--menu-icon': custom?.iconColor || onSidebar(300),
    '--menu-selected-icon': custom?.iconSelectedColor || text,
    '--menu-button': neutral[100],
    '--menu-button-text': neutral[600],
    '--menu-unread': color.primary,
    '--menu-unread-text': color.primaryText,
    '--focus-color': 'currentColor',
    // darker than the sidebar; lighter where that would be black on black
    '--scrollbar-thumb': custom?.backgroundColor
      ? `hsl(from ${custom.backgroundColor} h s calc(l + clamp(-15, 99 * (25 - l), 15)))`
      : neutral[500],
  }
}
