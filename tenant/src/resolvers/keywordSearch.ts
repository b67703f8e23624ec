/*
 * Looks for a keyword in members, rooms, collections, menu links and posts, and answers with one
 * paged list of mixed kinds. The candidates are put together for the caller at each search,
 * without rooms and posts that they may not see. Each pairs lower-case text for matching with the
 * record to be given back.
 */
import type { Caller, TenantContext } from '../context.ts'
import type { Post } from '../data/posts.ts'
import { pageOf } from './pageOf.ts'
import { isCurrent, maySee } from './postAccess.ts'
import { textOf } from './postLists.ts'
import { roomOf } from './postRights.ts'
import { maySeeRoom } from './roomAccess.ts'

const PAGE_SIZE = 20

interface KeywordSearch {
  input: { keyword?: string; cursor?: { page?: number } }
}

/** Records of one kind, each with the text in which keywords are looked for. */
const candidates = <Entry extends { id: number }>(kind: string, records: Entry[], textOf: (record: Entry) => string) =>
  records.map((record) => ({ id: record.id, text: textOf(record).toLowerCase(), hit: { ...record, __typename: kind } }))

export const keywordSearch = ({ data }: TenantContext) => {
  const withRoom = (post: Post) => ({ ...post, room: roomOf(data, post) })

  /** Members come first, and posts last, since they are many. */
  const allFor = (userId: number) => [
    ...candidates(
      'User',
      data.members.filter(({ disabled }) => !disabled),
      ({ displayName }) => displayName,
    ),
    ...candidates(
      'Room',
      data.rooms.filter((room) => maySeeRoom(data, room, userId)),
      ({ name }) => name,
    ),
    ...candidates('Collection', data.collections, ({ value }) => value),
    ...candidates(
      'Plugin',
      data.plugins.filter(({ type, active, deleted }) => type === 'MenuLink' && active && !deleted),
      ({ label }) => label,
    ),
    ...candidates(
      'Post',
      data.posts.filter((post) => isCurrent(post) && maySee(data, post, userId)).map(withRoom),
      textOf,
    ),
  ]

  return {
    getKeywordSearchResults({ input: { keyword = '', cursor } }: KeywordSearch, { userId }: Caller) {
      const wanted = keyword.trim().toLowerCase()
      // A blank keyword finds nothing; without this check it would match everything, since any
      // text includes the empty one.
      const found = wanted ? allFor(userId).filter(({ text }) => text.includes(wanted)) : []
      const startsSo = ({ text }: { text: string }) => Number(text.startsWith(wanted))
      // Texts that begin with the keyword move to the front: for "plan", "Planning" comes before
      // "Floor plan". The sort is stable, so the order of kinds holds within both parts.
      found.sort((a, b) => startsSo(b) - startsSo(a))
      const page = pageOf(found, { pageSize: PAGE_SIZE, cursor })
      // The __typename in each hit lets GraphQL tell the kinds apart.
      return { results: page.entries.map(({ hit }) => hit), cursor: page.cursor }
    },
  }
}
