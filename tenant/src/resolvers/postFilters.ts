import type { Post } from '../data/posts.ts'

interface PostFilter {
  /** Under this name the list is chosen, and a room's settings keep it. */
  value: string
  /** A phrase. */
  label: string
  /** Rooms with such folders have it. */
  formTypes: string[]
  holds: (post: Post) => boolean
}

const isOpen = ({ typeSpecificProps }: Post) => !['Completed', 'Closed'].includes(`${typeSpecificProps?.status}`)
const isToCome = ({ content: { form } }: Post) => {
  const { start_datetime: start = 0, end_datetime: end } = (form.event_datetime?.value ?? {}) as {
    start_datetime?: number
    end_datetime?: number | null
  }
  return (end ?? start) * 1000 >= Date.now()
}
const withType = (formTypes: string[], isWanted: (post: Post) => boolean) => ({
  formTypes,
  holds: (post: Post) => formTypes.includes(post.formType) && isWanted(post),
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
export function passes(filter: string) {
  const known = Object.values(postFilters).find(({ value }) => value === filter)
  const folderId = Number(filter.split('-').at(-1))
  return known?.holds ?? ((post: Post) => !folderId || post.folderId === folderId)
}
