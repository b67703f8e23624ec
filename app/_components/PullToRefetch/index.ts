export { PullToRefetch } from './PullToRefetch'
