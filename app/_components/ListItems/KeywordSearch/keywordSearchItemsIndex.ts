export { RoomItem } from '../Room/RoomItem'
export { UserItem } from '../User/UserItem'
export type { HitKind, KeywordRowProps, KeywordRows } from './KeywordRow'
export {
  MinimalCollectionItem,
  MinimalPluginItem,
  MinimalPostItem,
  MinimalProfileItem,
  MinimalRoomItem,
} from './Minimal/MinimalItems'
export { splitByKeyword } from './Minimal/splitByKeyword'
export { PostItemAlt } from './PostItemAlt'
