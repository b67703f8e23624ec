import type { SvgIconRecord } from 'kits/icons/iconIndex'
import { getSearchRoomEntity, getSearchUserEntity, type SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { EntityType } from '~/types/typesIndex'

/** Whom the button of a contact field writes to. */
export interface ContactRecord {
  /** Older posts call rooms "loop". */
  type: 'users' | 'room' | 'loop'
  id: number
  name?: string | null
  image?: string | null
  svgIcon?: SvgIconRecord | null
  button_label?: string
}

/** A record may have a button text alone, which is nobody. */
export const isContact = (value?: Partial<ContactRecord> | null): value is ContactRecord => !!value?.type && !!value.id

export const isRoom = ({ type }: ContactRecord) => type !== 'users'

export function toEntity(contact: ContactRecord): SearchEntity {
  const { id, name, image, svgIcon } = contact
  return isRoom(contact)
    ? getSearchRoomEntity({ id, name, iconUrl: image, svgIcon })
    : getSearchUserEntity({ id, displayName: name, avatarSrc: image })
}

export function fromEntity({ type, typeSpecificProps }: SearchEntity): ContactRecord {
  const { id, name, displayName, iconUrl, avatarSrc, svgIcon } = typeSpecificProps
  return type === EntityType.room
    ? { type: 'room', id, name, image: iconUrl, svgIcon }
    : { type: 'users', id, name: displayName, image: avatarSrc }
}
