export { ContentLoader, type ContentLoaderProps } from './ContentLoader'
export { Loader } from './Loader'
export { PageLoader } from './PageLoader'
