export { AdditionalFilterOptions } from './AdditionalFilterOptions'
export { SearchFields } from './SearchFields'
