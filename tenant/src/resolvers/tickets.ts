import type { Data } from '../data/data.ts'
import type { Post } from '../data/posts.ts'
import { now } from '../now.ts'
import { statusFor } from './postAnswers.ts'
import { assigneesOf } from './taskAssignees.ts'

const DAY = 24 * 3600

/** What a ticket has in a drop-down field. Its status also stands in those that were written without one. */
export const valueIn = (data: Data, post: Post, name: string) =>
  post.content.form[name]?.value ?? (name === 'ticket_status' ? statusFor(data, post, post.userId) : undefined)

/** "all", or a number of days. */
export const isWithinDays = ({ createdTimestamp }: Post, daysBack: string | number | null) =>
  !Number(daysBack) || createdTimestamp >= now() - Number(daysBack) * DAY

/** What else an address narrows a list of one type by: days, assignees, and what stands in fields. */
export function isWanted(data: Data, post: Post, wanted: URLSearchParams) {
  const { page, folder, type, status, days_back, assigned_to, ...fields } = Object.fromEntries(wanted)
  return (
    isWithinDays(post, days_back ?? null) &&
    (!assigned_to || assigneesOf(data, post).some(({ id }) => id === Number(assigned_to))) &&
    Object.entries(fields).every(([name, value]) => valueIn(data, post, name) === value)
  )
}
