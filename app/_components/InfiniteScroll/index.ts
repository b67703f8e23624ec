export { InfiniteScroll } from './InfiniteScroll'
export { ListEnd } from './ListEnd'
