export { DebouncedFilter } from '~/_components/FilterField/DebouncedFilter'
export { FilterInput } from './FilterInput'
export { SearchActiveFilters } from './SearchActiveFilters'
export { NotificationsUnreadControls, UnreadControls } from './UnreadControls'
