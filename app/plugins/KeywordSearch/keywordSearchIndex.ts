export { KeywordSearchListItemType } from './KeywordSearchListItemType'
export { KeywordSearchSettings } from './KeywordSearchSettings'
export { useKeywordSearch } from './useKeywordSearch'
