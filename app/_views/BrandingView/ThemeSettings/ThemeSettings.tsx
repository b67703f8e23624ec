/*
 * Groups the branding form's colour controls without an element around them, so the surrounding
 * column spaces them.
 */
import { ColorPickers } from './ColorPickers'
import { NeutralColorsSelectors } from './NeutralColorsSelectors'
import { SidebarColorPicker } from './SidebarColorPicker'

export const ThemeSettings = () => (
  <>
    <ColorPickers />
    <NeutralColorsSelectors />
    <SidebarColorPicker />
  </>
)
