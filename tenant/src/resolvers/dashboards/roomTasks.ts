/*
 * Filters, sorts and pages the tasks of a room by a filter string, and lists the options for it.
 * `roomTaskOptions` serves both as the menu for clients and as the list of values that
 * `tasksOfRoom` accepts, so the two can't drift apart. A task has to pass all the filters given
 * before the page is cut from the sorted result.
 */
import type { Data } from '../../data/data.ts'
import type { Post } from '../../data/posts.ts'
import type { Room } from '../../data/rooms.ts'
import { typeOf } from '../forms/forms.ts'
import { pageBehind } from '../pageOf.ts'
import { statusFor } from '../posts/postAnswers.ts'
import { textOf } from '../posts/postLists.ts'
import { assigneesOf } from './taskAssignees.ts'
import { priorities, readFilters, roomOrders } from './taskFilters.ts'

const all = { label: 'All', value: 'all' }
/**
 * The values must match what `stateFor` returns; `||` joins several states, of which one has to
 * apply.
 */
const statusOptions = [
  all,
  { label: 'Incomplete', value: 'not started||in progress' },
  { label: 'Not started', value: 'not started' },
  { label: 'In progress', value: 'in progress' },
  { label: 'Completed', value: 'completed' },
]

/** What the tasks of a room can be narrowed to. */
export const roomTaskOptions = (data: Data, { folders }: Room) => ({
  statusOptions,
  priorityOptions: [all, ...priorities.map((value) => ({ label: value, value }))],
  folderOptions: [
    all,
    ...folders
      .filter((folder) => typeOf(data, folder) === 'task')
      .map(({ id, name }) => ({ label: name, value: `${id}` })),
  ],
  sortOptions: Object.entries(roomOrders).map(([value, { label }]) => ({ label, value })),
})

/** Whatever else the status says, a task is under way or has yet to begin. */
function stateFor(data: Data, post: Post, userId: number) {
  // Lower case brings the status in line with the option values. "Completed" becomes `completed`,
  // while a missing status turns into a word that matches neither state and so counts as `not
  // started`.
  const status = `${statusFor(data, post, userId)}`.toLowerCase()
  return ['completed', 'in progress'].includes(status) ? status : 'not started'
}

/** One page of a room's tasks, of which these are `tasks`, as an address filters and sorts them. */
export function tasksOfRoom(
  data: Data,
  room: Room,
  tasks: Post[],
  userId: number,
  { filterString, cursor }: { filterString?: string | null; cursor?: { page?: number; lastId?: number } },
) {
  const valuesOf = (options: { value: string }[]) => options.map(({ value }) => value)
  const options = roomTaskOptions(data, room)
  // `q` may be any text. The others throw in `readFilters` for a value that isn't listed, and so
  // does a name that isn't here.
  const filters = readFilters(filterString, {
    q: undefined,
    assigned_to: data.members.map(({ id }) => `${id}`),
    done: valuesOf(options.statusOptions),
    priority: valuesOf(options.priorityOptions),
    folder_id_i: valuesOf(options.folderOptions),
    adv_custom_sort: valuesOf(options.sortOptions),
  })
  const { q = '', assigned_to, adv_custom_sort = 'due_date:asc' } = filters
  // Without an assignee this is NaN, which is falsy, so the state below is that of the caller.
  // With `assigned_to=7` it is that of member 7.
  const assigneeId = Number(assigned_to)
  // A filter that is absent or set to `all` lets each task through.
  const isChosen = (name: string, isIt: (value: string) => boolean) => {
    const value = filters[name]
    return !value || value === all.value || isIt(value)
  }
  const found = tasks.filter(
    (post) =>
      (!assigned_to || assigneesOf(data, post).some(({ id }) => id === assigneeId)) &&
      isChosen('done', (states) => states.split('||').includes(stateFor(data, post, assigneeId || userId))) &&
      isChosen('priority', (priority) => post.content.form.priority?.value === priority) &&
      isChosen('folder_id_i', (id) => post.folderId === Number(id)) &&
      textOf(post).includes(q.trim().toLowerCase()),
  )
  // The order exists for each name that gets here, as `readFilters` has checked it against the
  // keys of `roomOrders`.
  return pageBehind(found, data.posts, roomOrders[adv_custom_sort]!.order, { cursor })
}
