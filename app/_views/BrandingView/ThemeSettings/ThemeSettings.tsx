import { ActionButtons } from '../ActionButtons'
import { Fields } from '../Fields'
import { ColorPickers } from './ColorPickers'
import { NeutralColorsSelectors } from './NeutralColorsSelectors'
import { SidebarColorPicker } from './SidebarColorPicker'

export const ThemeSettings = () => (
  <>
    <Fields>
      <ColorPickers />
      <NeutralColorsSelectors />
      <SidebarColorPicker />
    </Fields>
    <ActionButtons />
  </>
)
