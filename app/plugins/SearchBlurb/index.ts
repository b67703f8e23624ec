export { SearchBlurb } from './SearchBlurb'
export { SearchBlurbSettings } from './SearchBlurbSettings'
