export { useLazySearch } from './query/useLazySearch'
export { getSearchRoomEntity, getSearchUserEntity, getSearchUserGroupEntity } from './utils/entityBuilders'
export type { SearchEntity } from './utils/SearchEntity'
