import KitTabs, { type TabsProps as KitTabsProps } from '@mui/material/Tabs'
import { useOnChange } from 'kits/react-tools/useOnChange'
import { styled } from 'kits/settings-theme/themeIndex'
import {
  type ComponentProps,
  type Context,
  createContext,
  type ReactNode,
  type SyntheticEvent,
  useContext,
  useId,
  useLayoutEffect,
  useMemo,
  useState,
} from 'react'

/** Ties the tabs of a bar to their panels for screen readers. Some bars have no panels. */
interface Links {
  id: string
  hasPanels: boolean
  reportPanel?: () => void
}
const noLinks: Links = { id: '', hasPanels: false }
export const tabId = ({ id }: Links, index?: number) => `${id}-tab-${index}`
export const panelId = ({ id }: Links, index?: number) => `${id}-panel-${index}`

/** What a bar of tabs shares with its panels, wherever below the provider they stand. */
export interface Selection {
  /** The position of the selected tab, from 0; -1 for none. */
  selectedIndex: number
  setSelectedIndex: (index: number) => void
  links?: Links
}
export type SelectionContext = Context<Selection>

export const createSelectionContext = (outsideWarning: string): SelectionContext =>
  createContext<Selection>({ selectedIndex: 0, setSelectedIndex: () => console.warn(outsideWarning) })

export interface SelectionProviderProps {
  /** Selected at first, and again whenever this changes. */
  defaultSelected?: number
  /** Takes the member's choice in place of the provider: the selection then follows `defaultSelected` alone. */
  onSelect?: (index: number) => void
  children: ReactNode
}

export function SelectionProvider({
  context: Context,
  defaultSelected = 0,
  onSelect,
  children,
}: SelectionProviderProps & { context: SelectionContext }) {
  const [selectedIndex, select] = useState(defaultSelected)
  useOnChange(defaultSelected, select)
  const id = useId()
  const [hasPanels, setHasPanels] = useState(false)
  const links = useMemo(() => ({ id, hasPanels, reportPanel: () => setHasPanels(true) }), [id, hasPanels])
  const selection = useMemo(
    () => ({ selectedIndex, setSelectedIndex: onSelect ?? select, links }),
    [selectedIndex, onSelect, links],
  )
  return <Context value={selection}>{children}</Context>
}

/** The links of the bar around a tab. */
export const BarLinks = createContext(noLinks)

export type BarProps = Omit<KitTabsProps, 'onChange'> & {
  onChange?: (event: SyntheticEvent, index: number) => void
}

/** Tabs that find no room are reached by swiping; on desktops, the bars of headers have arrows, too. */
const swiped = { scroller: { style: { overflow: 'auto hidden', scrollbarWidth: 'none' } } } as const

export function SelectionBar({ context, ...bar }: BarProps & { context: SelectionContext }) {
  const { selectedIndex, setSelectedIndex, links = noLinks } = useContext(context)
  return (
    <BarLinks value={links}>
      <KitTabs
        value={selectedIndex >= 0 && selectedIndex}
        onChange={(_, index: number) => setSelectedIndex(index)}
        slotProps={swiped}
        {...bar}
      />
    </BarLinks>
  )
}

const PanelBox = styled('div')({ width: '100%', height: '100%' })

export interface PanelProps extends ComponentProps<'div'> {
  /** The position of its tab. */
  value: number
  /** Once seen, it stays while another tab is selected. */
  isKept?: boolean
}

/** Draws its content only while its tab is selected. */
export function SelectionPanel({ context, value, isKept = false, ...box }: PanelProps & { context: SelectionContext }) {
  const { selectedIndex, links = noLinks } = useContext(context)
  const { reportPanel } = links
  useLayoutEffect(() => reportPanel?.(), [reportPanel])
  const isSelected = selectedIndex === value
  const [wasSelected, setWasSelected] = useState(isSelected)
  if (isSelected && !wasSelected) setWasSelected(true)
  if (!isSelected && !(isKept && wasSelected)) return null
  return (
    <PanelBox
      role="tabpanel"
      id={panelId(links, value)}
      aria-labelledby={tabId(links, value)}
      hidden={!isSelected}
      {...box}
    />
  )
}
