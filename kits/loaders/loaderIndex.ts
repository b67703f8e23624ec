/** Stands where the client itself, or the frame around its screens, isn't ready. */
export { GlobalLoader as PageLoader } from 'kits/settings-theme/GlobalLoader'
export { CardLoader } from './CardLoader'
export { ContentLoader, type ContentLoaderProps } from './ContentLoader'
export { FormLoader } from './FormLoader'
export { LateLoader } from './LateLoader'
export { Loader } from './Loader'
export { ScreenLoader } from './ScreenLoader'
export { Skeleton } from './Skeleton'
