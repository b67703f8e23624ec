import type { SvgIconRecord } from 'kits/icons/iconIndex'
import { EntityType } from '~/types/typesIndex'
import type { SearchEntity } from './SearchEntity'

// The server's search answers with the same ids: a record built here and the option found are one choice.

const __typename = 'SearchEntity'

interface Member {
  id: number
  displayName?: string | null
  avatarSrc?: string | null
  alias?: string | null
}
export const getSearchUserEntity = ({ id, displayName, avatarSrc, alias }: Member): SearchEntity => ({
  id: `user-${id}`,
  label: displayName || (alias ? `@${alias}` : `userId: ${id}`),
  type: EntityType.user,
  typeSpecificProps: { id, displayName, avatarSrc, alias: alias || 'User' },
  __typename,
})

export const getSearchUserGroupEntity = ({ id, name }: { id: number; name?: string | null }): SearchEntity => {
  const label = name || `Group: ${id}`
  return { id: `group-${id}`, label, type: EntityType.group, typeSpecificProps: { id, name: label }, __typename }
}

interface Room {
  id: number
  name?: string | null
  iconUrl?: string | null
  svgIcon?: SvgIconRecord | null
}
export const getSearchRoomEntity = ({ id, name, iconUrl, svgIcon = null }: Room): SearchEntity => ({
  id: `room-${id}`,
  label: name,
  type: EntityType.room,
  typeSpecificProps: { id, name, iconUrl, svgIcon },
  __typename,
})
