/*
 * Binds the selection parts of the tabs to a context that belongs to toggles alone. Provider, bar
 * and panels meet in it, so toggles that stand inside a tab keep a selection apart from that of
 * the tabs around them.
 */
import { styled } from 'kits/settings-theme/themeIndex'
import { useContext } from 'react'
import {
  type BarProps,
  createSelectionContext,
  type PanelProps,
  SelectionBar,
  SelectionPanel,
  SelectionProvider,
  type SelectionProviderProps,
} from '~/_components/Tabs/selection'

const ToggleContext = createSelectionContext('Toggle are not enclosed by ToggleContextProvider')

export const useToggleContext = () => useContext(ToggleContext)
export const ToggleContextProvider = (props: SelectionProviderProps) => (
  <SelectionProvider context={ToggleContext} {...props} />
)
export const TogglePanel = (props: PanelProps) => <SelectionPanel context={ToggleContext} {...props} />

/**
 * The sliding line goes, since a selected toggle is told by its background.
 */
const Strip = styled(SelectionBar)({
  '&, .MuiTabs-list': { minHeight: '2.5rem' },
  '.MuiTabs-indicator': { display: 'none' },
})
export const Toggles = (props: BarProps) => <Strip context={ToggleContext} {...props} />
