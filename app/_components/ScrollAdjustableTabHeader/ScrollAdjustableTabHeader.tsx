import { LOW_WINDOW } from 'kits/settings-theme/lowWindow'
import { styled } from 'kits/settings-theme/themeIndex'
import { useScreenHead } from 'kits/toasts/useScreenHead'
import { type ReactNode, useRef } from 'react'
import { PullToRefetch } from '~/_components/PullToRefetch'
import { RouteTab, type RouteTabProps, TabContextProvider, Tabs } from '~/_components/Tabs'
import { useScrollContext, withScrollContextProvider } from './ScrollContext'
import { ScrollPanel } from './ScrollPanel'
import { useRoomBelow } from './useRoomBelow'

export interface HeaderTab
  extends Pick<RouteTabProps, 'id' | 'label' | 'badgeText' | 'disabled' | 'route' | 'onClick'> {
  /** Shown while the tab is selected. */
  component?: ReactNode
  /** Its component stays, unseen, while another tab is selected: something is written there. */
  isKept?: boolean
}

type Look = 'plain' | 'dark' | 'light'
const notLook = { shouldForwardProp: (name: PropertyKey) => name !== 'look' }

// Clipped, not hidden: a hidden overflow could still be scrolled to, and the header would be gone.
const Frame = styled(
  'div',
  notLook,
)<{ look: Look }>(({ theme: { color }, look }) => ({
  height: '100%',
  overflow: 'clip',
  color: look === 'dark' ? color.white : color.neutral[600],
}))

const HeaderPlace = styled('div')({ position: 'relative', zIndex: 10 })
const HeaderBlock = styled(
  'div',
  notLook,
)<{ look: Look }>(({ theme: { color, shadow }, look }) => [
  {
    plain: { background: color.white, color: color.neutral[600] },
    dark: { background: color.neutral[600], color: color.white, boxShadow: shadow.dark },
    light: { background: color.neutral[50], color: color.neutral[600], boxShadow: shadow.light },
  }[look],
  {
    // a finger on it moves the panel, with which it scrolls away there
    [`@media ${LOW_WINDOW}`]: {
      pointerEvents: 'none',
      '& :is(a, button, input, label, [tabindex])': { pointerEvents: 'auto' },
    },
  },
])

const FloatingActions = styled('div')({ position: 'absolute', inset: '0 0 auto' })

interface ScrollAdjustableTabHeaderProps {
  tabs?: HeaderTab[] | null
  headerComponent?: ReactNode
  /** Stands in the panel when there are no tabs. */
  contentComponent?: ReactNode
  /** Lies over the panel. */
  floatingTopActionComponent?: ReactNode
  /** The tab selected at first, and again whenever this changes. */
  defaultSelected?: number
  onTabChange?: (id: string) => void
  /** Hides the bar only. */
  hideTabs?: boolean
  /** Dark. */
  secondary?: boolean
  /** Without shadow, on white. */
  tertiary?: boolean
}

/** A header with tabs above one scrolling panel, which takes the room that the header frees. */
export const ScrollAdjustableTabHeader = withScrollContextProvider(function TabHeader({
  tabs,
  headerComponent,
  contentComponent,
  floatingTopActionComponent,
  defaultSelected = 0,
  onTabChange = () => {},
  hideTabs = false,
  secondary = false,
  tertiary = false,
}: ScrollAdjustableTabHeaderProps) {
  const { reload } = useScrollContext()
  const header = useRef<HTMLDivElement>(null)
  useRoomBelow(header)
  useScreenHead(header)
  const headerLook = tertiary ? 'plain' : secondary ? 'dark' : 'light'

  return (
    <Frame look={secondary ? 'dark' : 'light'}>
      <TabContextProvider defaultSelected={defaultSelected}>
        <HeaderPlace>
          <HeaderBlock ref={header} look={headerLook}>
            {headerComponent}
            {tabs && !hideTabs && (
              <Tabs
                variant="scrollable"
                scrollButtons="auto"
                textColor={headerLook === 'dark' ? 'secondary' : 'primary'}
              >
                {tabs.map(({ component: _, isKept: __, ...tab }) => (
                  <RouteTab key={tab.id} {...tab} onTabChange={onTabChange} />
                ))}
              </Tabs>
            )}
          </HeaderBlock>
        </HeaderPlace>
        <PullToRefetch isPullable={!!reload} onRefresh={() => reload?.()}>
          <ScrollPanel tabs={tabs}>{contentComponent}</ScrollPanel>
          {floatingTopActionComponent && <FloatingActions>{floatingTopActionComponent}</FloatingActions>}
        </PullToRefetch>
      </TabContextProvider>
    </Frame>
  )
})
