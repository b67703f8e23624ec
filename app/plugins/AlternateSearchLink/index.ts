export { AlternateSearchLink } from './AlternateSearchLink'
export { AlternateSearchLinkSettings } from './AlternateSearchLinkSettings'
