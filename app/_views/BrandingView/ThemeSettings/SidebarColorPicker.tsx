/*
 * Gives the sidebar colours of its own, or none. Switching the checkbox on copies the colours that
 * the theme shows at present into the branding form, and switching it off sets the whole palette
 * to null. Each picker then replaces a single key of that palette.
 */
import { Checkbox } from 'kits/form-controls/formControlsIndex'
import { type SidebarPalette, sidebarKeys, type Theme } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import { useThemeSettings } from '~/graphql/hooks/settings/theme/useThemeSettings'
import { useBrandingPageContext, useBrandingValue } from '../BrandingPageContext'
import { CustomColorPicker } from './CustomColorPicker'

/**
 * Typed by the keys of the palette, so a new colour without a label doesn't compile.
 */
const labelMap: Record<keyof SidebarPalette, string> = {
  backgroundColor: 'sidebar_background_color',
  selectColor: 'sidebar_select_color',
  textColor: 'sidebar_text_color',
  textSelectedColor: 'sidebar_text_selected_color',
  iconColor: 'sidebar_icon_color',
  iconSelectedColor: 'sidebar_icon_selected_color',
}

/** How the sidebar looks without colours of its own. */
const presentColors = ({ color: { sidebar, sidebarSelected, neutral } }: Theme): SidebarPalette => ({
  backgroundColor: sidebar,
  selectColor: sidebarSelected,
  textColor: neutral[200],
  textSelectedColor: neutral[200],
  iconColor: neutral[300],
  iconSelectedColor: neutral[200],
})

export function SidebarColorPicker() {
  const { change } = useBrandingPageContext()
  // Null means that the sidebar follows the theme. A change to one colour checks for it again,
  // because it works on the form's values at that moment, and a palette that is off stays off.
  const palette = useBrandingValue('sidebarPalette')
  // Used only at the moment of switching on. The copied colours don't follow later changes of the
  // theme.
  const theme = useThemeSettings()
  return (
    <>
      <Checkbox
        inlineLabel
        label={<Translate id="customize_sidebar_colors" />}
        checked={!!palette}
        onChange={({ target }) => change(() => ({ sidebarPalette: target.checked ? presentColors(theme) : null }))}
      />
      {palette &&
        sidebarKeys.map((key) => (
          <CustomColorPicker
            key={key}
            label={<Translate id={labelMap[key]} />}
            value={palette[key]}
            onChange={(color) =>
              change(({ sidebarPalette }) => ({
                sidebarPalette: sidebarPalette && { ...sidebarPalette, [key]: color },
              }))
            }
          />
        ))}
    </>
  )
}
