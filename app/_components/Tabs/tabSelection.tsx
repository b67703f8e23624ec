import { readableInk, styled } from 'kits/settings-theme/themeIndex'
import { useContext } from 'react'
import {
  type BarProps,
  createSelectionContext,
  type PanelProps,
  SelectionBar,
  SelectionPanel,
  SelectionProvider,
  type SelectionProviderProps,
} from './selection'

const TabContext = createSelectionContext('Tabs are not enclosed by TabContextProvider')

export const useTabContext = () => useContext(TabContext)
export const TabContextProvider = (props: SelectionProviderProps) => (
  <SelectionProvider context={TabContext} {...props} />
)
export const TabPanel = (props: PanelProps) => <SelectionPanel context={TabContext} {...props} />

const Bar = styled(SelectionBar)(({ theme }) => ({
  minHeight: '2rem',
  '.MuiTabs-indicator': { background: readableInk(theme.color.primary, theme) },
}))
export const Tabs = (props: BarProps) => <Bar context={TabContext} {...props} />
