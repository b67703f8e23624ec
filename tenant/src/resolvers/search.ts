import type { TenantContext } from '../context.ts'

const PAGE_SIZE = 20

interface Search {
  input: { searchText?: string; type?: string; roomId?: number; roomOwnersOnly?: boolean }
  cursor?: { page?: number }
}

export const search = ({ data }: TenantContext) => {
  const entity = (type: string, key: unknown, label: string, typeSpecificProps: object) => ({
    id: `${type}-${key}`,
    type,
    label,
    typeSpecificProps,
  })

  /** Everything of one kind, as pickers offer it. */
  function all(kind: string, { roomId, roomOwnersOnly }: Search['input']) {
    const room = data.rooms.find(({ id }) => id === roomId)
    const inRoom = roomOwnersOnly ? room?.ownerIds : room?.memberIds
    if (kind === 'user')
      return data.members
        .filter(({ id }) => !inRoom || inRoom.includes(id))
        .map(({ id, displayName, avatarSrc, alias }) =>
          entity(kind, id, displayName, { id, displayName, avatarSrc, alias }),
        )
    if (kind === 'group') return data.groups.map(({ id, name }) => entity(kind, id, name, { id, name }))
    if (kind === 'room')
      return data.rooms.map(({ id, name, svgIcon = null }) =>
        entity(kind, id, name, { id, name, svgIcon, iconUrl: `${data.origin}/cdn/icon.svg` }),
      )
    return []
  }

  return {
    searchWithPagination({ input, cursor }: Search) {
      const text = (input.searchText ?? '').trim().toLowerCase()
      // `userAndGroup` and the like name several kinds
      const kinds = (input.type ?? '').split('And').map((kind) => kind.toLowerCase())
      const found = kinds
        .flatMap((kind) => all(kind, input))
        .filter(({ label, typeSpecificProps }) =>
          [label, 'alias' in typeSpecificProps && typeSpecificProps.alias].join(' ').toLowerCase().includes(text),
        )
      const page = cursor?.page ?? 0
      const end = (page + 1) * PAGE_SIZE
      return {
        results: found.slice(page * PAGE_SIZE, end),
        cursor: { page: page + 1, hasMore: found.length > end },
      }
    },
  }
}
