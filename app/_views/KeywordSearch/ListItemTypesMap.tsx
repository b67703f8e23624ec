import { useHistory } from 'kits/router/AppRouter'
import { useCallback } from 'react'
import {
  type KeywordRowProps,
  type KeywordRows,
  MinimalCollectionItem,
  MinimalPluginItem,
  MinimalPostItem,
  MinimalProfileItem,
  MinimalRoomItem,
  PostItemAlt,
  RoomItem,
  UserItem,
} from '~/_components/ListItems/KeywordSearch/keywordSearchItemsIndex'
import { getMemberPath } from '~/_components/ListItems/User/getMemberPath'
import type { KeywordSearchListItemType } from '~/plugins/KeywordSearch/KeywordSearchListItemType'

const MinimalTypeMap: KeywordRows = {
  User: MinimalProfileItem,
  Post: MinimalPostItem,
  Room: MinimalRoomItem,
  Collection: MinimalCollectionItem,
  Plugin: MinimalPluginItem,
}

function ClassicProfileItem({ item, onOpen }: KeywordRowProps<'User'>) {
  const history = useHistory()
  const open = useCallback(({ id }: { id: number }) => onOpen(getMemberPath(history.location, id)), [history, onOpen])
  return <UserItem user={item} onOpen={open} />
}
function ClassicRoomItem({ item, onOpen }: KeywordRowProps<'Room'>) {
  const open = useCallback(() => onOpen(`/rooms/${item.id}`), [item, onOpen])
  return <RoomItem room={item} onOpen={open} />
}
const ClassicTypeMap: KeywordRows = { User: ClassicProfileItem, Post: PostItemAlt, Room: ClassicRoomItem }

/** The rows of each look. */
export const ListItemTypesMap: Record<KeywordSearchListItemType, KeywordRows> = {
  minimal: MinimalTypeMap,
  classic: ClassicTypeMap,
}
