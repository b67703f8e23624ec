export { SearchList } from './SearchList'
