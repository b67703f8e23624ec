export { SearchButton } from './SearchButton'
export { SearchSubscribeButton } from './SearchSubscribeButton'
