export { getFieldOptions, hasOptions } from './fieldOptions'
export { BY_RELEVANCE, getFilters } from './getSearchValue'
export { SearchContextProvider, SearchTrialProvider, useSearchContextState } from './SearchContext'
export {
  type ExtraFieldProps,
  type SearchAction,
  SearchActionType,
  type SearchFieldValue,
  type SearchFieldValues,
  SearchSortType,
  SearchViewType,
} from './searchState'
