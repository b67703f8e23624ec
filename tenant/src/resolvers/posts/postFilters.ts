import type { Data } from '../../data/data.ts'
import { isOver, timesOf } from '../../data/eventTimes.ts'
import type { Post } from '../../data/posts.ts'
import { typeOf } from '../forms/forms.ts'
import { statusFor } from './postAnswers.ts'

interface PostFilter {
  /** Under this name the list is chosen, and a room's settings keep it. */
  value: string
  /** A phrase. */
  label: string
  /** Rooms with such folders have it. */
  formTypes: string[]
  holds: (data: Data, post: Post, userId: number) => boolean
}

const isOpen = (data: Data, post: Post, userId: number) =>
  !['Completed', 'Closed'].includes(`${statusFor(data, post, userId)}`)
const isToCome = (_: Data, post: Post) => {
  const times = timesOf(post)
  return times !== undefined && !isOver(times)
}
const withType = (formTypes: string[], isWanted: PostFilter['holds']) => ({
  formTypes,
  holds: (data: Data, post: Post, userId: number) =>
    formTypes.includes(typeOf(data, post)) && isWanted(data, post, userId),
})

/** What the posts of a room can be narrowed to beside its folders, by the name under which its owners choose the first list. */
export const postFilters: Record<string, PostFilter> = {
  upcomingEvents: {
    value: 'allUpcomingEvents',
    label: 'upcoming_events_select',
    ...withType(['event', 'event_vo'], isToCome),
  },
  openTasksMine: { value: 'openTasks', label: 'open_tasks_mine_select', ...withType(['task'], isOpen) },
  allOpen: { value: 'allOpenTickets', label: 'all_open_select', ...withType(['help_desk'], isOpen) },
}

/** The posts that a list's filter lets through: one of the above, all of them, or a folder's, "3-7" being folder 7 inside folder 3. */
export function passes(data: Data, filter: string, userId: number) {
  const known = Object.values(postFilters).find(({ value }) => value === filter)
  const folderId = Number(filter.split('-').at(-1))
  return (post: Post) => known?.holds(data, post, userId) ?? (!folderId || post.folderId === folderId)
}
