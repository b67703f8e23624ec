/*
 * Offers pickers the members, groups and rooms whose name contains a text, a page at a time. The
 * requested type is split into kinds, `all` turns the records of each kind into entities of one
 * shape, and the text then narrows them before the page is cut. An entity's id joins type and key,
 * as in `user-5`, which is the form that `roomMembership.ts` takes apart again.
 */
import type { TenantContext } from '../context.ts'
import type { Member } from '../data/members.ts'
import { pageOf } from './pageOf.ts'

const PAGE_SIZE = 20

interface Search {
  input: { searchText?: string; type?: string; roomId?: number; roomOwnersOnly?: boolean }
  cursor?: { page?: number }
}

const entity = (type: string, key: unknown, label: string, typeSpecificProps: object) => ({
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
  function all(kind: string, { roomId, roomOwnersOnly }: Search['input']) {
    const room = data.rooms.find(({ id }) => id === roomId)
    // Stays undefined when no room is given, and then members aren't narrowed. Groups and rooms
    // ignore it.
    const inRoom = roomOwnersOnly ? room?.ownerIds : room?.memberIds
    if (kind === 'user') return data.members.filter(({ id }) => !inRoom || inRoom.includes(id)).map(memberEntity)
    if (kind === 'group') return data.groups.map(({ id, name }) => entity(kind, id, name, { id, name }))
    if (kind === 'room')
      return data.rooms.map(({ id, name, svgIcon = null }) =>
        entity(kind, id, name, { id, name, svgIcon, iconUrl: `${data.origin}/cdn/icon.svg` }),
      )
    // A kind that isn't known, or a missing type, adds nothing instead of failing.
    return []
  }

  return {
    searchWithPagination({ input, cursor }: Search) {
      // An empty text is contained in each label, so a picker that sends none gets everything of
      // its kinds.
      const text = (input.searchText ?? '').trim().toLowerCase()
      // `userAndGroup` and the like name several kinds
      const kinds = (input.type ?? '').split('And').map((kind) => kind.toLowerCase())
      // `userAndGroup` becomes `user` and `group`, with all users ahead of the groups.
      const found = kinds
        .flatMap((kind) => all(kind, input))
        .filter(({ label, typeSpecificProps }) =>
          [label, 'alias' in typeSpecificProps && typeSpecificProps.alias].join(' ').toLowerCase().includes(text),
        )
      const { entries, cursor: next } = pageOf(found, { pageSize: PAGE_SIZE, cursor })
      return { results: entries, cursor: next }
    },
  }
}
