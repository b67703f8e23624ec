export { SearchActiveFilters } from './SearchActiveFilters'
export { NotificationsUnreadControls, UnreadControls } from './UnreadControls'
