import { GraphQLError } from 'graphql'
import type { Post } from '../../data/posts.ts'

type Order = (a: Post, b: Post) => number

const byNumber =
  (numberOf: (post: Post) => number, direction = 1): Order =>
  (a, b) =>
    direction * (numberOf(a) - numberOf(b)) || a.id - b.id
/** Tasks without a date come last, whatever the direction. */
const byDueDate = (direction: 1 | -1) =>
  byNumber(({ content }) => Number(content.form.due_date?.value) || direction * Number.MAX_SAFE_INTEGER, direction)
const byCreation = (direction: 1 | -1) => byNumber(({ createdTimestamp }) => createdTimestamp, direction)

export const orders: Record<string, Order> = {
  due_date_asc: byDueDate(1),
  due_date_desc: byDueDate(-1),
  creation_date_asc: byCreation(1),
  creation_date_desc: byCreation(-1),
}
/** Those that the tasks of a room can be shown in, with their labels. */
export const roomOrders: Record<string, { label: string; order: Order }> = {
  'due_date:asc': { label: 'Due date (earliest to latest)', order: orders.due_date_asc! },
  'due_date:desc': { label: 'Due date (latest to earliest)', order: orders.due_date_desc! },
  'last_comment_timestamp_dt:desc': {
    label: 'Recent activity',
    order: byNumber((post) => post.lastCommentTimestamp ?? post.createdTimestamp, -1),
  },
}

export const priorities = ['High', 'Medium', 'Low']

/** The values that a filter may have; any text without them. */
type Known = Record<string, readonly string[] | undefined>

const search = { q: undefined }
/** Clients send them along; they change nothing. */
const technical = { offset: ['0'], debug: ['1'] }
const choices = { completeness: ['all', 'incomplete', 'completed'], priority: priorities, sort: Object.keys(orders) }

export const taskFilters = {
  own: { ...search, ...choices },
  ofMember: { ...search, ...choices, ...technical },
  team: { ...search, ...choices, only_my_team: ['1'] },
  teamMembers: {
    ...search,
    type_of_member: ['both'],
    completeness: ['all'],
    sort: ['due_date_asc'],
    debug: ['1'],
  },
} satisfies Record<string, Known>

/** Reads filters as they stand in an address. Nothing that isn't understood is passed over. */
export function readFilters(filterString: string | null | undefined, known: Known, others?: 'mayHaveOthers') {
  const filters: Partial<Record<string, string>> = Object.fromEntries(new URLSearchParams(filterString ?? ''))
  for (const [name, value = ''] of Object.entries(filters)) {
    if (!others && !(name in known)) throw new GraphQLError(`There is no filter "${name}" here`)
    if (known[name]?.includes(value) === false) throw new GraphQLError(`The filter "${name}" can't be "${value}"`)
  }
  return filters
}
