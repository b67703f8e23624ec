export { HeaderNav, HeaderNav as default } from './HeaderNav'
