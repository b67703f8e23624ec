import { lazyPart } from 'kits/loaders/lazyPart'
import { Loader } from 'kits/loaders/loaderIndex'

/** Most tenants have no composed page: its code comes where there is one. */
export const LazyHomePage = lazyPart(() => import('./HomePage'), <Loader size={75} />)
