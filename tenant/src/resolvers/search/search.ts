/*
 * Answers pickers that look for members, groups, rooms, posts and other things by a piece of text.
 * searchWithPagination splits the wanted type into kinds, lets all list the entities of each,
 * keeps those whose alias or label contains the text, and cuts one page out of them. The access
 * checks on rooms and posts and the typeSpecificFilters are applied in all, before the text is
 * looked at. The kinds share one shape, made by entity, so that they can stand in one list.
 */
import { orderBy, uniq } from 'es-toolkit/array'
import type { Caller, TenantContext } from '../../context.ts'
import { holdsBadge } from '../../data/badges.ts'
import type { Member } from '../../data/members.ts'
import { mayPost, type Room } from '../../data/rooms.ts'
import { typeOf } from '../forms/forms.ts'
import { hasAddress } from '../members/memberCalled.ts'
import { pageOf } from '../pageOf.ts'
import { isCurrent, maySee } from '../posts/postAccess.ts'
import { altPostIdsOf } from '../posts/prerequisites.ts'
import { findRoom, maySeeRoom } from '../rooms/roomAccess.ts'

const PAGE_SIZE = 20

interface Search {
  input: {
    searchText?: string
    type?: string
    roomId?: number
    roomOwnersOnly?: boolean
    /** The flags are 1 or missing. */
    typeSpecificFilters?: {
      roomsICanPostIn?: number
      eventRooms?: number
      data_set_id_i?: number
      /** Only those who hold this badge. */
      badgeId?: number
      /** Groups that members can be put into by hand. */
      profile_groups?: number
      /**
       * Compared exactly as sent with what typeOf gives, while roomType is put into lower case
       * first.
       */
      formType?: string
      /** The form of one of the room's folders. */
      roomType?: string
    }
  }
  cursor?: { page?: number }
}

/**
 * The type in front keeps the ids of different kinds apart within one list: member 5 is "user-5"
 * and group 5 is "group-5".
 */
const entity = (type: string, key: unknown, label: string, typeSpecificProps: Record<string, unknown>) => ({
  id: `${type}-${key}`,
  type,
  label,
  typeSpecificProps,
})
/** A member as pickers offer one. */
export const memberEntity = ({ id, displayName, avatarSrc, alias }: Member) =>
  entity('user', id, displayName, { id, displayName, avatarSrc, alias })

export const search = ({ data }: TenantContext) => {
  /** Everything of one kind, as pickers offer it. */
  function all(kind: string, { roomId, roomOwnersOnly, typeSpecificFilters }: Search['input'], userId: number) {
    const {
      roomsICanPostIn,
      eventRooms,
      data_set_id_i: dataSetId,
      badgeId,
      profile_groups: isForProfile,
      formType,
      roomType,
    } = typeSpecificFilters ?? {}
    const room = roomId ? findRoom(data, roomId, userId) : undefined
    // Without a roomId this is undefined and the filter below lets every member through, so
    // roomOwnersOnly has an effect only together with a room.
    const inRoom = roomOwnersOnly ? room?.ownerIds : room?.memberIds
    // Kinds are compared in lower case because searchWithPagination lowers them. A new kind
    // written here in camel case would never match.
    if (kind === 'user')
      return data.members
        .filter((member) => !inRoom || inRoom.includes(member.id))
        .filter((member) => !badgeId || holdsBadge(member, badgeId))
        .map(memberEntity)
    if (kind === 'group')
      return data.groups
        .filter(({ isSystemGroup }) => !isForProfile || !isSystemGroup)
        .map(({ id, name }) => entity(kind, id, name, { id, name }))
    if (kind === 'room' || kind === 'roomownerof') {
      const typesIn = ({ folders }: Room) => folders.map((folder) => typeOf(data, folder))
      // The two kinds differ only in the first filter, and both give entities of type "room". The
      // other filters pass every room when their option is missing, and a room has to pass all
      // that are set.
      return data.rooms
        .filter((each) => (kind === 'room' ? maySeeRoom(data, each, userId) : each.ownerIds.includes(userId)))
        .filter((each) => !roomsICanPostIn || mayPost(each, userId))
        .filter((each) => !eventRooms || typesIn(each).some((type) => type.startsWith('event')))
        .filter((each) => !roomType || typesIn(each).includes(roomType.toLowerCase()))
        .map(({ id, name, iconUrl, svgIcon = null }) => entity('room', id, name, { id, name, iconUrl, svgIcon }))
    }
    // Posts come newest first, since filtering keeps the sorted order. The other kinds stay in the
    // order in which their records are stored.
    if (kind === 'post')
      return orderBy(data.posts, ['createdTimestamp'], ['desc'])
        .filter((post) => isCurrent(post) && maySee(data, post, userId))
        .filter((post) => !formType || typeOf(data, post) === formType)
        .map(({ id, content: { title } }) => entity(kind, id, title, { id, title }))
    if (kind === 'badge') return data.badges.map((badge) => entity(kind, badge.id, badge.name, badge))
    if (kind === 'hashtag')
      return uniq(data.posts.flatMap(({ content }) => content.tags)).map((tag) => entity(kind, tag, tag, {}))
    // Posts may share such an id, so each is offered once, and empty ones are dropped. The type is
    // set after entity has built the id, which therefore starts with "altpostid-" in lower case.
    if (kind === 'altpostid')
      return uniq(data.posts.filter(isCurrent).flatMap(altPostIdsOf))
        .filter(Boolean)
        .map((altPostId) => ({ ...entity(kind, altPostId, altPostId, { altPostId }), type: 'altPostId' }))
    // An entry with id 7, name "Red" and value "r" becomes the entity "data-r", whose
    // typeSpecificProps carry the id "data-7". A missing or unknown data set gives an empty list.
    if (kind === 'dataset')
      return (data.dataSets.find(({ id }) => id === Number(dataSetId))?.values ?? []).map(({ id, name, value }) =>
        entity('data', value, name, { id: `data-${id}`, name, value }),
      )
    if (kind === 'datasetname')
      return data.dataSets.map(({ id, name }) => entity('dataSetName', id, name, { id, name }))
    if (kind === 'formfieldtemplate')
      return data.formFieldTemplates.map(({ id, name, field }) => entity('formFieldTemplate', id, name, { ...field }))
    // An unknown kind adds nothing instead of failing, so the other kinds named beside it are
    // still answered. A missing type ends here too.
    return []
  }

  return {
    searchWithPagination({ input, cursor }: Search, { userId }: Caller) {
      // a mention is looked up as it stands in its text, "@" included
      const text = (input.searchText ?? '').trim().toLowerCase().replace(/^@/, '')
      // `userAndGroup` and the like name several kinds
      const kinds = (input.type ?? '').split('And').map((kind) => kind.toLowerCase())
      // Results stand in the order in which the type names the kinds. An empty text is contained
      // in every label and so keeps everything.
      const found = kinds
        .flatMap((kind) => all(kind, input, userId))
        .filter(({ label, typeSpecificProps }) =>
          `${typeSpecificProps.alias ?? ''} ${label}`.toLowerCase().includes(text),
        )
      // Pages are cut after the text filter, so that entries which don't match take up no room on
      // them.
      const { entries, cursor: next } = pageOf(found, { pageSize: PAGE_SIZE, cursor })
      return { results: entries, cursor: next }
    },
    /** Disabled members don't count: whoever looks for them asks for their status. */
    searchForMemberByEmail: ({ email }: { email: string }) =>
      data.members.find((member) => !member.disabled && hasAddress(member, email)),
  }
}
