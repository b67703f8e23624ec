export { FilterInput } from './FilterInput'
export { NotificationsUnreadControls, UnreadControls } from './UnreadControls'
