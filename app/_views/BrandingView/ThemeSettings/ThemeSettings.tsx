import { styled } from 'kits/settings-theme/themeIndex'
import { ActionButtons } from '../ActionButtons'
import { ColorPickers } from './ColorPickers'
import { NeutralColorsSelectors } from './NeutralColorsSelectors'
import { SidebarColorPicker } from './SidebarColorPicker'

export const Fields = styled('div')({ display: 'flex', flexDirection: 'column', gap: '1rem', maxWidth: '28rem' })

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
