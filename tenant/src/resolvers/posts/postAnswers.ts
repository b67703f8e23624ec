import type { Data } from '../../data/data.ts'
import { isOver, timesOf } from '../../data/eventTimes.ts'
import { statuses } from '../../data/forms.ts'
import type { Post } from '../../data/posts.ts'
import { typeOf } from '../forms/forms.ts'
import { fieldsOf, roomOf } from './postRights.ts'

/** What a form says of the answers that its posts ask for. */
export interface AnswerOptions {
  values?: unknown[]
  /** That of readers who haven't answered. */
  defaultValue?: unknown
  /** The name of a field: only whom it names may answer. */
  onlyEditable?: string
}
/** Of those who come to an event. */
export const ATTENDING = 'Attending'

export const answerOptionsOf = (data: Data, post: Post) =>
  fieldsOf(data, post).find(({ type }) => type === 'viewer_input')?.options as AnswerOptions | undefined

/** Whoever reads the post. Members whose accounts were closed count as long as they have answered. */
export function membersAsked(data: Data, post: Post) {
  const readers = new Set(post.recipientIds ?? roomOf(data, post)?.memberIds)
  return data.members.filter(({ id, disabled }) => post.answers?.[id] ?? (!disabled && readers.has(id)))
}

export const countAttending = (answers: Post['answers'] = {}) =>
  Object.values(answers).filter(({ response }) => response === ATTENDING).length

/** Whether the post is an event that is over, and the member was there. */
export function hasAttended(post: Post, memberId: number) {
  const times = timesOf(post)
  return times !== undefined && isOver(times) && post.answers?.[memberId]?.response === ATTENDING
}

/** The author's settings with the reader's own answer; nothing where there is neither. */
export function answerSeenBy({ content, answers }: Post, userId: number): Post['content']['form'] {
  const settings = content.form.viewer_input?.value
  if (!settings && !answers) return {}
  const own = answers?.[userId] && { viewer_input: answers[userId].response }
  const value = { ...Object(settings), ...own, total_attending: countAttending(answers) }
  return { viewer_input: { name: 'viewer_input', value } }
}

/** How far the post is for this reader, as its rows say. */
export function statusFor(data: Data, post: Post, userId: number) {
  const { answers, typeSpecificProps } = post
  const type = typeOf(data, post)
  const { done, ticket_status } = post.content.form
  if (type === 'task' && done?.value) return done.value
  if (type === 'help_desk' && ticket_status?.value) return ticket_status.value
  const times = timesOf(post)
  if (type.startsWith('event') && times && isOver(times)) return 'Past event'
  const names = statuses[type]
  const response = answers?.[userId]?.response
  const name =
    typeof response === 'number' // a tick
      ? names?.at(response ? -1 : 0)
      : names?.find((each) => each.toLowerCase() === `${response}`.toLowerCase())
  return name ?? typeSpecificProps?.status ?? names?.[0]
}
