import { lazyPart } from 'kits/loaders/lazyPart'
import { Placeholder } from '~/_components/MenuRedesign/Menu/Components/Placeholder'

export const HeaderNav = lazyPart(() => import('./HeaderNav'))
export const Sidebar = lazyPart(() => import('./Sidebar'), <Placeholder isFallback />)
