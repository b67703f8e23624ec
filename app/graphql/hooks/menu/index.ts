export { FAVORITES, HIDDEN, type MenuDocument, type MenuItem } from './MenuDocument'
export { useMenu } from './query/useMenu'
