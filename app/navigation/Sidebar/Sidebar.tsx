import { lazyPart } from 'kits/loaders/lazyPart'
import { MissingPart } from 'kits/loaders/MissingPart'
import { styled } from 'kits/settings-theme/themeIndex'
import { Menu } from '~/_components/MenuRedesign/Menu/Menu'
import { useDrawerContext } from '../DrawerContext'
import { DesktopSidebar } from './DesktopSidebar'

/** Lies where the drawer would. */
const Place = styled('div')(({ theme: { color, dimensions } }) => ({
  position: 'fixed',
  inset: `${dimensions.headerHeight} auto 0 0`,
  zIndex: 1200,
  boxSizing: 'border-box',
  width: dimensions.lockedSidebarWidth,
  maxWidth: '100vw',
  padding: '0 0.5rem',
  background: color.neutral[100],
}))

/** Only who opens the drawer has to know that its code doesn't come. */
function MissingDrawer({ onReload }: { onReload: () => void }) {
  if (!useDrawerContext()!.isSidebarOpen) return null
  return (
    <Place>
      <MissingPart onReload={onReload} />
    </Place>
  )
}

const fetchDrawer = async () => ({ default: (await import('./MobileSidebar')).MobileSidebar })
const MobileSidebar = lazyPart(fetchDrawer, undefined, { Missing: MissingDrawer })
const TabletSidebar = MobileSidebar

/** The menu beside the screens: a column on a desktop, elsewhere a drawer. */
export function Sidebar() {
  const { isMobile, isTablet } = useDrawerContext()!
  const Form = isMobile ? MobileSidebar : isTablet ? TabletSidebar : DesktopSidebar
  return (
    <Form>
      <Menu />
    </Form>
  )
}
