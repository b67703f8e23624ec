import type { Data } from '../../data/data.ts'
import type { Post } from '../../data/posts.ts'
import { now } from '../../now.ts'
import { statusFor } from '../posts/postAnswers.ts'
import { postFilters } from '../posts/postFilters.ts'
import { formSeenBy } from '../posts/postRights.ts'
import { assigneesOf } from './taskAssignees.ts'

const DAY = 24 * 3600

/** What a ticket has in a drop-down field, as far as the member may read it. Its status needs no field. */
export const valueIn = (data: Data, post: Post, userId: number, name: string) =>
  `${(name === 'ticket_status' ? statusFor(data, post, userId) : formSeenBy(data, post, userId)[name]?.value) ?? ''}`

export const isClosed = (data: Data, post: Post) => statusFor(data, post, post.userId) === 'Closed'

/** A ticket that was opened again has yet to be closed. */
export function noteClosing(data: Data, post: Post) {
  post.closedTimestamp = isClosed(data, post) ? (post.closedTimestamp ?? now()) : undefined
}

/** "all", or a number of days. */
export const isWithinDays = ({ createdTimestamp }: Post, daysBack: string | number | null) =>
  !Number(daysBack) || createdTimestamp >= now() - Number(daysBack) * DAY

/** Sets the fields of forms, which may bear any name, apart from all else in an address. */
const FIELD = 'field.'

const hrefOf = (roomId: number, folder: string, name: string, value: string | number) =>
  `/rooms/${roomId}?page=helpdesk&folder=${folder}&type=help_desk&${new URLSearchParams({ [name]: `${value}` })}`

/** The room's tickets with this value in a field. */
export const ticketsWith = (roomId: number, field: string, value: string) => hrefOf(roomId, 'all', FIELD + field, value)

export const openTicketsOf = (roomId: number, assigneeId: number) =>
  hrefOf(roomId, postFilters.allOpen!.value, 'assigned_to', assigneeId)

/** Whether an address that narrows a list of one type means this post, too. */
export function isWanted(data: Data, post: Post, userId: number, wanted: URLSearchParams) {
  const assigneeId = wanted.get('assigned_to')
  return (
    isWithinDays(post, wanted.get('days_back')) &&
    (!assigneeId || assigneesOf(data, post).some(({ id }) => id === Number(assigneeId))) &&
    [...wanted].every(
      ([name, value]) => !name.startsWith(FIELD) || valueIn(data, post, userId, name.slice(FIELD.length)) === value,
    )
  )
}
