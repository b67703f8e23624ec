import { lazyPart } from 'kits/loaders/lazyPart'
import { Menu } from '~/_components/MenuRedesign/Menu/Menu'
import { useDrawerContext } from '../DrawerContext'
import { DesktopSidebar } from './DesktopSidebar'

const MobileSidebar = lazyPart(async () => ({ default: (await import('./MobileSidebar')).MobileSidebar }))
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
