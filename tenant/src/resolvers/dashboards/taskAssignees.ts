import type { Data } from '../../data/data.ts'
import { isNamedIn } from '../../data/members.ts'
import type { Post } from '../../data/posts.ts'
import { answerOptionsOf, membersAsked, statusFor } from '../posts/postAnswers.ts'

/** Who has a task, of those who can read it. One that asks for answers and names nobody is for them all. */
export function assigneesOf(data: Data, post: Post) {
  const named = post.content.form.assigned_to?.value
  const asked = membersAsked(data, post)
  if (Array.isArray(named) && named.length) return asked.filter((member) => isNamedIn(named, member))
  return answerOptionsOf(data, post) ? asked : []
}

export const isDoneBy = (data: Data, post: Post, memberId: number) => statusFor(data, post, memberId) === 'Completed'

/** How many have the task, and for how many it is done. */
export function progressOf(data: Data, post: Post) {
  const assignees = assigneesOf(data, post)
  const done = assignees.filter(({ id }) => isDoneBy(data, post, id))
  return { assigned: assignees.length, completed: done.length }
}

export const isOpenFor = (data: Data, post: Post, memberId: number) =>
  assigneesOf(data, post).some(({ id }) => id === memberId) && !isDoneBy(data, post, memberId)
