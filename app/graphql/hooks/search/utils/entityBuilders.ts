import { formatDisplayText } from 'kits/content/formatDisplayText'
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

interface Group {
  id: number
  name?: string | null
}
export const getSearchUserGroupEntity = ({ id, name }: Group): SearchEntity => {
  const label = name || `Group: ${id}`
  return { id: `group-${id}`, label, type: EntityType.group, typeSpecificProps: { id, name: label }, __typename }
}

/** Nothing for a record that is neither. */
export const getSearchUserOrUserGroupEntity = (record: Member & Group & { type?: string | null }) => {
  if (record.type === 'user') return getSearchUserEntity(record)
  return record.type === 'group' ? getSearchUserGroupEntity(record) : null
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

export const getSearchBadgeEntity = <Badge extends { id: number; name?: string | null }>(
  badge: Badge,
): SearchEntity => ({
  id: `badge-${badge.id}`,
  label: badge.name,
  type: EntityType.badge,
  typeSpecificProps: { ...badge },
  __typename,
})

/** A link of the menu, with whatever else is known of it where it was chosen. */
export const getSearchMenuLinkEntity = <Link extends { id: string; value?: string }>({
  link,
}: {
  link: Link
}): SearchEntity & { typeSpecificProps: Link } => ({
  id: `link-${link.id}`,
  label: link.value,
  type: EntityType.link,
  typeSpecificProps: { ...link },
  __typename,
})

export const getSearchFolderEntity = <Folder extends { id: number; name?: string | null }>({
  folder,
}: {
  folder: Folder
}): SearchEntity & { typeSpecificProps: Folder } => ({
  id: `folder-${folder.id}`,
  label: folder.name,
  type: null,
  typeSpecificProps: { ...folder },
  __typename,
})

/** `name` is the title. */
export const getSearchPostEntity = ({ id, name }: { id: number; name?: string | null }): SearchEntity => ({
  id: `post-${id}`,
  label: name,
  type: EntityType.post,
  typeSpecificProps: { id, title: name },
  __typename,
})

export const getSearchAltPostIdEntity = ({ altPostId }: { altPostId: string }): SearchEntity => ({
  id: `altpostid-${altPostId}`,
  label: altPostId,
  type: EntityType.altPostId,
  typeSpecificProps: { altPostId },
  __typename,
})

export const getSearchHashtagEntity = ({ tag }: { tag: string }): SearchEntity => ({
  id: `hashtag-${tag}`,
  label: tag,
  type: EntityType.hashtag,
  typeSpecificProps: {},
  __typename,
})

/** An entry of a data set. */
export const getSearchDataEntity = ({ name, value }: { name?: string | null; value: string }): SearchEntity => ({
  id: `data-${value}`,
  label: name,
  type: EntityType.data,
  typeSpecificProps: { name, value },
  __typename,
})

export const getSearchDataSetNameEntity = ({ id, name }: { id: number; name?: string | null }): SearchEntity => ({
  id: `dataSetName-${id}`,
  label: name,
  type: EntityType.unknown,
  typeSpecificProps: { id },
  __typename,
})

/** Free text. It is the same choice as the entry of a data set that has it for its value. */
export const getSearchStringEntity = (text: string): SearchEntity => ({
  id: `data-${text}`,
  label: text,
  type: null,
  typeSpecificProps: {},
  __typename,
})

/** A field of a form, with its choices. */
export const getValueSearchEntity = <Field extends { name: string; label: string; options: string[] }>(
  field: Field,
): SearchEntity & { typeSpecificProps: Field } => ({
  id: `value-${field.name}`,
  label: field.label,
  type: EntityType.unknown,
  typeSpecificProps: field,
  __typename,
})

export const getSearchDropdownValueEntity = (value: string): SearchEntity => ({
  id: `unknown-${value}`,
  label: value,
  type: EntityType.unknown,
  typeSpecificProps: {},
  __typename,
})

/** For a value as it stands in a field's comma-separated text. */
export const getSearchDropdownValueEncodedEntity = (value: string): SearchEntity => ({
  ...getSearchDropdownValueEntity(value),
  label: formatDisplayText(value),
})
