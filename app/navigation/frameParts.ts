import { lazyPart } from 'kits/loaders/lazyPart'

export const HeaderNav = lazyPart(() => import('./HeaderNav'))
export const Sidebar = lazyPart(() => import('./Sidebar'))
