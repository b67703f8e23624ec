export { KeywordSearchListItemType } from './KeywordSearchListItemType'
export { useKeywordSearch } from './useKeywordSearch'
