/*
 * Answers requests for lists of posts. A request passes through a predicate for its type of list,
 * the access check, the room's filter and the keyword search; what is left is put in order, paged
 * and shaped by postFor. The predicates of listed don't check access, so they must be used
 * together with maySee. Prerequisites take the same way through pageOfPosts but choose their posts
 * by other means.
 */
import { pickBy } from 'es-toolkit/object'
import { unescape as decode } from 'es-toolkit/string'
import type { Caller, TenantContext } from '../../context.ts'
import type { Post } from '../../data/posts.ts'
import { type Room, settingsOf } from '../../data/rooms.ts'
import { coursesAmong } from '../dashboards/courses.ts'
import { isOpenFor } from '../dashboards/taskAssignees.ts'
import { isWanted } from '../dashboards/tickets.ts'
import { typeOf } from '../forms/forms.ts'
import { pageBehind } from '../pageOf.ts'
import { hasRead, isCurrent, isPublished, maySee, postFor } from './postAccess.ts'
import { hasAttended, statusFor } from './postAnswers.ts'
import { passes } from './postFilters.ts'
import { postsCalled } from './prerequisites.ts'

interface Cursor {
  page?: number
  lastId?: number
}
interface ListInput {
  type?: string
  id?: number | null
  filters?: { searchValue?: string; folderValue?: string; showUnread?: boolean; extraParams?: string }
  pageSize?: number
  cursor?: Cursor
}

/**
 * A post without comments is as recent as its own creation.
 */
const activityOf = (post: Post) => post.lastCommentTimestamp ?? post.createdTimestamp
/** What keywords are looked for in. */
export const textOf = ({ content: { title, form } }: Post) =>
  decode(`${title} ${form.body?.value ?? ''}`.replace(/<[a-z/][^>]*>/gi, '')).toLowerCase()
/**
 * The latest activity comes first, and the higher id on a tie, so that the order doesn't change
 * between pages.
 */
const byActivity = (a: Post, b: Post) => activityOf(b) - activityOf(a) || b.id - a.id
const byTitle = (a: Post, b: Post) => a.content.title.localeCompare(b.content.title) || a.id - b.id

function orderIn(room: Room | undefined) {
  const { sortAlpha } = settingsOf(room)
  if (sortAlpha === 'titleAlphaAsc') return byTitle
  // Swapping the arguments reverses the tie-break by id as well, which makes this the exact mirror
  // of the ascending order.
  return sortAlpha === 'titleAlphaDesc' ? (a: Post, b: Post) => byTitle(b, a) : byActivity
}

export const postLists = ({ data }: TenantContext) => {
  function pageOfPosts(posts: Post[], userId: number, { type, id: listId, pageSize, cursor }: ListInput) {
    // Only the list of a room follows that room's setting. Other lists, and calls without a type,
    // go by activity.
    const inOrder = type === 'rooms' ? orderIn(data.rooms.find(({ id }) => id === listId)) : byActivity
    const page = pageBehind(posts, data.posts, inOrder, { pageSize, cursor })
    return { postList: page.entries.map((post) => postFor(data, post, userId)), cursor: page.cursor }
  }

  /** Which posts each type of list holds, of those that the member may see. */
  function listed({ type, id, filters }: ListInput, userId: number): (post: Post) => boolean {
    const { homefeedRoomIds } = data.members.find((member) => member.id === userId)!
    // extraParams is a query string; without one, each get below returns null.
    const wanted = new URLSearchParams(filters?.extraParams)
    const lists: Record<string, (post: Post) => boolean> = {
      rooms: (post) => isCurrent(post) && post.roomId === id,
      folders: (post) => isCurrent(post) && post.folderId === id,
      home: (post) => isCurrent(post) && homefeedRoomIds.includes(post.roomId),
      privatePosts: (post) => isCurrent(post) && Boolean(post.recipientIds),
      // Spelled out instead of using isCurrent, because archived posts stay among the bookmarks.
      bookmarks: (post) => isPublished(post) && !post.deleted && post.bookmarkedBy?.includes(userId) === true,
      featuredPosts: (post) => isCurrent(post) && post.featured === true,
      // Here id is a member and not a room, so the list shows what that member attended, limited
      // to what the caller may see.
      attendedEvents: (post) => isCurrent(post) && hasAttended(post, Number(id)),
      // Holds for anybody's drafts; maySee later leaves only the caller's own.
      drafts: (post) => post.draft === true && !post.deleted,
      scheduledPostDrafts: (post) => post.scheduledDraft === true && !post.deleted,
      archived: (post) => post.archived === true && !post.deleted && post.roomId === id,
      // A status that wasn't asked for is null and always matches the null in the array. With
      // "type=task&status=Completed", only tasks pass whose status for this reader is Completed.
      typeOverride: (post) =>
        isCurrent(post) &&
        post.roomId === id &&
        typeOf(data, post) === wanted.get('type') &&
        [null, statusFor(data, post, userId)].includes(wanted.get('status')) &&
        isWanted(data, post, userId, wanted),
    }
    // No type means the home feed, while an unknown one gives an empty list and no error.
    return lists[type ?? 'home'] ?? (() => false)
  }

  /** The member's open business, above the home feed. */
  function highlightsOf(userId: number) {
    const member = data.members.find(({ id }) => id === userId)!
    const countOf = (type: string, isOpen: (post: Post) => boolean) =>
      data.posts.filter(
        (post) => isCurrent(post) && typeOf(data, post) === type && maySee(data, post, userId) && isOpen(post),
      ).length
    // Events that are over have the status 'Past event', so they no longer count as unanswered.
    const count = (type: string, status: string) => countOf(type, (post) => statusFor(data, post, userId) === status)
    // The singular is for exactly 1. A value of 0 would take the plural, but pickBy drops those
    // entries below.
    const highlight = (english: string[], german: string[], href: string, value: number) => ({
      label: (member.languageCode === 'de-DE' ? german : english)[value === 1 ? 0 : 1],
      value,
      href,
    })
    const all = {
      tasks: highlight(
        ['open task', 'open tasks'],
        ['offene Aufgabe', 'offene Aufgaben'],
        '/tasks',
        countOf('task', (post) => isOpenFor(data, post, userId)),
      ),
      events: highlight(
        ['event to answer', 'events to answer'],
        ['Termin ohne Antwort', 'Termine ohne Antwort'],
        '/calendar',
        count('event', 'No response'),
      ),
      trainings: highlight(
        ['open course', 'open courses'],
        ['offener Kurs', 'offene Kurse'],
        '/mytraining',
        coursesAmong(data, [member]).filter(({ isComplete }) => !isComplete).length,
      ),
    }
    return pickBy(all, ({ value }) => value > 0)
  }

  return {
    getPostList({ input }: { input: ListInput }, { userId }: Caller) {
      const { searchValue = '', folderValue = '', showUnread } = input.filters ?? {}
      // textOf gives lower case too, so the search ignores case. An empty text is part of any
      // other and lets all posts through.
      const text = searchValue.trim().toLowerCase()
      // An empty folderValue becomes folder 0, which passes takes as no restriction.
      const isChosen = passes(data, folderValue, userId)
      const isListed = listed(input, userId)
      // Kept before the unread filter, so unreadCount covers the whole list and not just the page
      // returned.
      const found = data.posts.filter(
        (post) => isListed(post) && maySee(data, post, userId) && isChosen(post) && textOf(post).includes(text),
      )
      const isUnread = (post: Post) => !hasRead(data, post, userId)
      return {
        ...pageOfPosts(showUnread ? found.filter(isUnread) : found, userId, input),
        unreadCount: found.filter(isUnread).length,
        homefeedHighlights: input.type === 'home' ? highlightsOf(userId) : null,
      }
    },
    getPrerequisites({ input }: { input: { altPostId?: string; cursor?: Cursor } }, { userId }: Caller) {
      // Prerequisites the caller may not see are left out without an error, as are archived and
      // deleted ones.
      const found = postsCalled(data, input.altPostId).filter((post) => isCurrent(post) && maySee(data, post, userId))
      return pageOfPosts(found, userId, { cursor: input.cursor })
    },
  }
}
