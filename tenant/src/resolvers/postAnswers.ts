import type { Data } from '../data/data.ts'
import type { Post } from '../data/posts.ts'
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

/** The author's settings with the reader's own answer; nothing where there is neither. */
export function answerSeenBy({ content, answers }: Post, userId: number): Post['content']['form'] {
  const settings = content.form.viewer_input?.value
  if (!settings && !answers) return {}
  const own = answers?.[userId] && { viewer_input: answers[userId].response }
  const value = { ...Object(settings), ...own, total_attending: countAttending(answers) }
  return { viewer_input: { name: 'viewer_input', value } }
}
