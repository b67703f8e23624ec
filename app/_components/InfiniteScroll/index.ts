export { InfiniteScroll } from './InfiniteScroll'
