export { HomeBlurb } from './HomeBlurb'
export { HomeBlurbSettings } from './HomeBlurbSettings'
