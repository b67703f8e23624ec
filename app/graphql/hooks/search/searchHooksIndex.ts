export type { EventRoom } from './query/calendarEvents/showMonths'
export type { CalendarEvent } from './query/calendarEvents/toCalendarEvent'
export { useCachedLazySearch } from './query/useCachedLazySearch'
export { useLazySearch } from './query/useLazySearch'
export { useLazySearchForMemberByEmail } from './query/useLazySearchForMemberByEmail'
export { useSearchForEvents } from './query/useSearchForEvents'
export {
  getSearchAltPostIdEntity,
  getSearchBadgeEntity,
  getSearchDataEntity,
  getSearchDataSetNameEntity,
  getSearchDropdownValueEncodedEntity,
  getSearchDropdownValueEntity,
  getSearchFolderEntity,
  getSearchHashtagEntity,
  getSearchMenuLinkEntity,
  getSearchPostEntity,
  getSearchRoomEntity,
  getSearchStringEntity,
  getSearchUserEntity,
  getSearchUserGroupEntity,
  getSearchUserOrUserGroupEntity,
  getValueSearchEntity,
} from './utils/entityBuilders'
export type { SearchEntity } from './utils/SearchEntity'
