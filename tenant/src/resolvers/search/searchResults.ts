/*
 * Runs the full search over members, rooms and posts and returns one page of rows.
 * getSearchResults reads the query string, find decides which kinds are searched, and each finder
 * turns its records into hits with a relevance. Hits of relevance 0 are dropped, the rest is
 * sorted if asked, and rows are made only after paging. findsPost puts a single post to the same
 * tests for a saved search, so both agree on what is found.
 */
import { orderBy } from 'es-toolkit/array'
import { GraphQLError } from 'graphql'
import type { Caller, TenantContext } from '../../context.ts'
import { holdsBadge } from '../../data/badges.ts'
import type { Data } from '../../data/data.ts'
import type { Post } from '../../data/posts.ts'
import type { SavedSearch } from '../../data/savedSearches.ts'
import { pageOf } from '../pageOf.ts'
import { textOf } from '../posts/postLists.ts'
import { maySeeRoom } from '../rooms/roomAccess.ts'
import { isFoundPost, postOptions } from './foundPosts.ts'
import { relevanceOf } from './relevance.ts'
import { fits, readSearch, type Search } from './searchedValues.ts'
import { memberRow, postRow, roomRow } from './searchRows.ts'

interface SearchArguments {
  input?: { searchValue?: string | null; cursor?: { page?: number } | null } | null
}
/** Something found. Its row is made when it is on the page. */
interface Hit {
  id: number
  /**
   * 0 means not found and takes the hit out of the results. Higher numbers come first when sorting
   * by relevance.
   */
  relevance: number
  row: () => object
}

/** "#winter" is that tag alone, and no part of a longer one. */
function relevanceOfPost(post: Post, keyword: string) {
  const { title, tags } = post.content
  const wanted = keyword.trim().toLowerCase()
  // Tags are stored without the "#", so "Winter" fits "#winter" and "winter2024" doesn't. A lone
  // "#" fails the pattern and is searched as plain text.
  if (/^#./.test(wanted)) return Number(tags.some((tag) => `#${tag.toLowerCase()}` === wanted))
  return relevanceOf(wanted, title, textOf(post))
}

/** Whether a search that a member has saved finds the post. */
export function findsPost(data: Data, { userId, searchValue }: SavedSearch, post: Post) {
  const search = readSearch(searchValue)
  // Without a keyword the relevance is at least 3, as every title contains the empty text. The
  // options of the search then decide alone.
  return isFoundPost(data, search, userId)(post) && relevanceOfPost(post, search.q ?? '') > 0
}

export const searchResults = ({ data }: TenantContext) => {
  // Looked up at each call, so that a changed profile_form_id counts at once. The form has to
  // exist, as callers read its id and fields without a check.
  const profileForm = () => data.forms.find(({ id }) => id === data.appSettings.profile_form_id)!
  function findMembers(search: Search, userId: number): Hit[] {
    const { q = '', badgeId, adv_search_disabled: withDisabled } = search
    // The fits function goes through these fields, so a key of the search that names none of them
    // doesn't limit the members there. The badge is therefore checked on its own.
    const fields = profileForm().fields
    return data.members
      .filter((member) => (withDisabled || !member.disabled) && fits(fields, member.customFormFields, search))
      .filter((member) => !badgeId || holdsBadge(member, Number(badgeId)))
      .map((member) => ({
        id: member.id,
        relevance: relevanceOf(q, member.displayName, `${member.alias}`),
        row: () => memberRow(data, member, userId),
      }))
  }
  const findRooms = ({ q = '' }: Search, userId: number): Hit[] =>
    data.rooms
      .filter((room) => maySeeRoom(data, room, userId))
      .map((room) => ({ id: room.id, relevance: relevanceOf(q, room.name), row: () => roomRow(room) }))

  /** The latest first. */
  const findPosts = (search: Search, userId: number): Hit[] =>
    orderBy(data.posts.filter(isFoundPost(data, search, userId)), ['createdTimestamp', 'id'], ['desc', 'desc']).map(
      (post) => ({
        id: post.id,
        relevance: relevanceOfPost(post, search.q ?? ''),
        row: () => postRow(data, post, userId),
      }),
    )

  function find(search: Search, userId: number) {
    // A missing form_id_i becomes NaN, which counts as no form in both conditions below.
    const formId = Number(search.form_id_i)
    if (formId && formId === profileForm().id) return findMembers(search, userId)
    const posts = findPosts(search, userId)
    // Members and rooms are searched only for a bare keyword: "q=tea" finds all three kinds, but
    // "q=tea" with a form other than the profile form, or with one of the postOptions, finds posts
    // alone.
    const isForPosts = formId || !search.q || postOptions.some((option) => search[option])
    return isForPosts ? posts : [...findMembers(search, userId), ...findRooms(search, userId), ...posts]
  }

  return {
    getSearchResults({ input }: SearchArguments, { userId }: Caller) {
      const search = readSearch(input?.searchValue ?? '')
      const hits = find(search, userId).filter(({ relevance }) => relevance)
      // Without sorting by relevance, hits keep the order of find: members, rooms, then posts from
      // the newest. Hits of equal relevance keep it as well.
      const ordered = search.adv_sort_relevance ? orderBy(hits, ['relevance'], ['desc']) : hits
      const { entries, cursor } = pageOf(ordered, { cursor: input?.cursor ?? undefined })
      return { results: entries.map(({ row }) => row()), cursor }
    },
    /** There is no index: everything is searched as it stands. */
    reindexIndividual(_: unknown, { userId }: Caller) {
      const { username } = data.members.find(({ id }) => id === userId)!
      if (username !== 'AppSupport') throw new GraphQLError('Only the support account may do this')
      return true
    },
  }
}
