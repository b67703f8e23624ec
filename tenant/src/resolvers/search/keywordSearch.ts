/*
 * Searches members, rooms, collections, menu links and posts for one keyword and returns them as a
 * single ranked list. `allFor` gathers what the caller may find and brings every record into a
 * common shape: the texts to search and the hit to return. Each entry is then scored by
 * `relevanceOf`, those without a score are dropped, and the rest is sorted and cut into a page.
 */
import { orderBy, pick } from 'es-toolkit'
import type { Caller, TenantContext } from '../../context.ts'
import { collectionsFor } from '../menu/collectionAccess.ts'
import { pageOf } from '../pageOf.ts'
import { pluginFor, pluginsFor } from '../plugins/pluginAccess.ts'
import { isCurrent, maySee } from '../posts/postAccess.ts'
import { textOf } from '../posts/postLists.ts'
import { roomOf } from '../posts/postRights.ts'
import { maySeeRoom } from '../rooms/roomAccess.ts'
import { relevanceOf } from './relevance.ts'

const PAGE_SIZE = 20

interface KeywordSearch {
  input: { keyword?: string; cursor?: { page?: number } }
}

/** The records of one kind, each with its name and what else is searched. */
const entriesOf = <Entry extends { id: number }>(
  __typename: string,
  records: Entry[],
  textsOf: (record: Entry) => [name: string, text?: string],
) => records.map((record) => ({ id: record.id, texts: textsOf(record), hit: { ...record, __typename } }))

export const keywordSearch = ({ data }: TenantContext) => {
  function allFor(userId: number) {
    const members = data.members.filter(({ disabled }) => !disabled)
    const rooms = data.rooms.filter((room) => maySeeRoom(data, room, userId))
    // Access is settled by `pluginsFor` before the links are narrowed. `options` follows the
    // spread, so it replaces any field of that name from `pluginFor`.
    const links = pluginsFor(data, userId)
      .filter(({ type }) => type === 'MenuLink')
      .map((plugin) => ({
        ...pluginFor(data, plugin, userId),
        options: pick(plugin.typeSpecificProps, ['routeAlias', 'iconUrl', 'svgIcon']), // what a row shows
      }))
    // The room is attached here because the whole record becomes the hit that clients receive.
    const posts = data.posts
      .filter((post) => isCurrent(post) && maySee(data, post, userId))
      .map((post) => ({ ...post, room: roomOf(data, post) }))
    // This order settles ties, since the later sort by relevance is stable: with equal scores
    // members precede rooms, posts come last, and newer posts precede older ones.
    return [
      ...entriesOf('User', members, ({ displayName }) => [displayName]),
      ...entriesOf('Room', rooms, ({ name }) => [name]),
      ...entriesOf('Collection', collectionsFor(data, userId), ({ value }) => [value]),
      ...entriesOf('Plugin', links, ({ label }) => [label]),
      ...entriesOf('Post', orderBy(posts, ['createdTimestamp'], ['desc']), (post) => [
        post.content.title,
        textOf(post),
      ]),
    ]
  }

  return {
    /** Nothing is found by no keyword. */
    getKeywordSearchResults({ input: { keyword = '', cursor } }: KeywordSearch, { userId }: Caller) {
      // A keyword of blanks alone counts as none and skips gathering the records altogether.
      const ranked = keyword.trim()
        ? allFor(userId).map((entry) => ({ ...entry, relevance: relevanceOf(keyword, ...entry.texts) }))
        : []
      // A relevance of 0 is falsy and means no match, so such entries go before the sort and never
      // take up space on a page.
      const found = orderBy(
        ranked.filter(({ relevance }) => relevance),
        ['relevance'],
        ['desc'],
      )
      const page = pageOf(found, { pageSize: PAGE_SIZE, cursor })
      // Only the hits go out; the searched texts and the score stay behind.
      return { results: page.entries.map(({ hit }) => hit), cursor: page.cursor }
    },
  }
}
