export { DebouncedFilter } from './DebouncedFilter'
export { FieldChip } from './FieldChip'
export { FilterInput } from './FilterInput'
export { NotificationsUnreadControls, UnreadControls } from './UnreadControls'
