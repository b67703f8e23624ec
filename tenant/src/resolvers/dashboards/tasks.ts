/*
 * Answers the queries behind task dashboards from the posts in `data`. Each task list starts from
 * `tasksFor`, so rights are applied before anything is counted or paged. The four lists of
 * members' tasks then share `pageOfTasks` and differ in the `doersOf` they pass, while a room's
 * list goes through `tasksOfRoom`. `getTaskDashboard` picks one of the lists by its `type` and
 * trims the posts to plain records.
 */
import { pick } from 'es-toolkit'
import { GraphQLError } from 'graphql'
import type { Caller, TenantContext } from '../../context.ts'
import type { Post } from '../../data/posts.ts'
import { sendMail } from '../../mails.ts'
import { isAdministrator } from '../accountRights.ts'
import { typeOf } from '../forms/forms.ts'
import { isCalled } from '../members/members.ts'
import { hasInProfile } from '../members/profileValues.ts'
import { pageBehind, pageOf } from '../pageOf.ts'
import { isCurrent, maySee, postFor } from '../posts/postAccess.ts'
import { textOf } from '../posts/postLists.ts'
import { findRoom } from '../rooms/roomAccess.ts'
import { roomTaskOptions, tasksOfRoom } from './roomTasks.ts'
import { assigneesOf, isDoneBy, progressOf } from './taskAssignees.ts'
import { orders, readFilters, taskFilters } from './taskFilters.ts'
import { allBelow, reportsOf } from './teams.ts'

interface Wanted {
  filterString?: string | null
  userId?: number | null
  roomId?: number | null
  cursor?: { page?: number; lastId?: number }
}
type Input<Fields = Wanted> = { input: Fields }

/** What members have to do, as their dashboards ask for it. Everybody reads of those tasks alone that they can open. */
export const tasks = (tenant: TenantContext) => {
  const { data } = tenant
  const idsOf = (list: { id: number }[]) => list.map(({ id }) => id)
  // Rights are checked for whoever asks, not for whoever has the work: a manager's list of a
  // member's tasks lacks those that the manager can't open.
  const tasksFor = (userId: number) =>
    data.posts.filter((post) => typeOf(data, post) === 'task' && isCurrent(post) && maySee(data, post, userId))

  /** `doersOf` says whose work a task is in this list; it holds no task that is nobody's. */
  function pageOfTasks(
    { cursor }: Wanted,
    userId: number,
    { completeness, priority, q = '', sort = 'due_date_asc' }: ReturnType<typeof readFilters>,
    doersOf: (post: Post) => number[],
  ) {
    const text = q.trim().toLowerCase()
    const found = tasksFor(userId).filter((post) => {
      const doers = doersOf(post)
      // Without doers, `every` below would be true and the task would pass as completed, so it has
      // to leave first. An empty search text is part of every text.
      if (!doers.length || !textOf(post).includes(text)) return false
      if (priority && post.content.form.priority?.value !== priority) return false
      // Only the doers of this list count, not all assignees: if 4 is done and 7 is not, the task
      // is open in a list of both, yet completed in the list of 4 alone.
      const isDone = doers.every((id) => isDoneBy(data, post, id))
      return !completeness || completeness === 'all' || isDone === (completeness === 'completed')
    })
    // The `!` holds as long as `sort` is a key of `orders`. Filtering comes first, so that a page
    // is filled with matching tasks only.
    const page = pageBehind(found, data.posts, orders[sort]!, { cursor })
    return { posts: page.entries.map((post) => postFor(data, post, userId)), cursor: page.cursor }
  }
  // A task with none of these members gets an empty list, and `pageOfTasks` leaves it out. With
  // assignees 3, 5 and 8 and `ids` 5 and 9, the doers are 5 alone.
  const doersAmong = (ids: number[]) => (post: Post) => idsOf(assigneesOf(data, post)).filter((id) => ids.includes(id))

  function getTasksAssignedToMe({ input }: Input, { userId }: Caller) {
    return pageOfTasks(input, userId, readFilters(input.filterString, taskFilters.own), doersAmong([userId]))
  }

  /** The tasks of a member are for those whom the member reports to, and for administrators. */
  function getTasksAssignedToUser({ input }: Input, { userId }: Caller) {
    // An absent, null or zero `userId` stands for the caller.
    const memberId = input.userId || userId
    // Managers on every level above the member qualify, as `allBelow` goes all the way down. It
    // skips disabled members, so the tasks of these are open to administrators and themselves
    // alone.
    const isOpen =
      memberId === userId || isAdministrator(data, userId, 'team') || idsOf(allBelow(data, userId)).includes(memberId)
    if (!isOpen) throw new GraphQLError('Only managers of this member see these tasks')
    return pageOfTasks(input, userId, readFilters(input.filterString, taskFilters.ofMember), doersAmong([memberId]))
  }

  /** Without "only my team" also those of everybody further below. */
  function getMyTeamTasks({ input }: Input, { userId }: Caller) {
    const filters = readFilters(input.filterString, taskFilters.team)
    const team = filters.only_my_team ? reportsOf(data, userId) : allBelow(data, userId)
    // A task shared with somebody outside the team is judged by the team's part of it. For a
    // caller without a team no task has doers, and the page is empty.
    return pageOfTasks(input, userId, filters, doersAmong(idsOf(team)))
  }

  /** "Only my team" leaves nothing out for those who have none. */
  function getTasksCreatedByMe({ input }: Input, { userId }: Caller) {
    const filters = readFilters(input.filterString, taskFilters.team)
    const team = filters.only_my_team ? idsOf(reportsOf(data, userId)) : []
    return pageOfTasks(input, userId, filters, (post) => {
      // An empty list of doers is how this callback drops a task from the page.
      if (post.userId !== userId) return []
      // All assignees are taken here, not just those in the team, so the task is completed once
      // each of them is done.
      const doers = idsOf(assigneesOf(data, post))
      if (team.length && !doers.some((id) => team.includes(id))) return []
      // A task assigned to nobody counts as its author's own work; an empty list would hide it.
      return doers.length ? doers : [userId]
    })
  }

  function getRoomTaskDashboard({ input }: Input, { userId }: Caller) {
    const room = findRoom(data, Number(input.roomId), userId)
    // Page and progress both start from this list, so the totals cover all tasks of the room that
    // the caller can open, not just one page.
    const all = tasksFor(userId).filter(({ roomId }) => roomId === room.id)
    const { entries, cursor } = tasksOfRoom(data, room, all, userId, input)
    const completedTasks = all.filter((post) => {
      // With assignees, all must be done: 2 of 3 is not complete. Without any, the caller's own
      // state decides, so two members may see different progress for one room.
      const { assigned, completed } = progressOf(data, post)
      return assigned ? assigned === completed : isDoneBy(data, post, userId)
    }).length
    // Without tasks `&&` gives 0 and avoids a division by zero; 2 of 3 give 67.
    const percent = all.length && Math.round((100 * completedTasks) / all.length)
    return {
      posts: entries.map((post) => postFor(data, post, userId)),
      progress: { completedTasks, totalTasks: all.length, percent },
      cursor,
    }
  }

  // The keys are the values that `type` may have in `getTaskDashboard`, which needs `posts` and
  // `cursor` from each list.
  const lists = {
    room: getRoomTaskDashboard,
    assignedToMe: getTasksAssignedToMe,
    myTeam: getMyTeamTasks,
    createdByMe: getTasksCreatedByMe,
    assignedToUser: getTasksAssignedToUser,
  }

  return {
    getTasksAssignedToMe,
    getTasksAssignedToUser,
    getMyTeamTasks,
    getTasksCreatedByMe,
    getRoomTaskDashboard,
    getMyTeamUsers({ input }: Input, { userId }: Caller) {
      const { q, ...filters } = readFilters(input.filterString, taskFilters.teamMembers, 'mayHaveOthers')
      // Names that `taskFilters.teamMembers` doesn't know are taken as profile fields, which
      // `hasInProfile` then compares.
      const fields = Object.entries(filters).filter(([name]) => !(name in taskFilters.teamMembers))
      const reader = { data, userId }
      const found = reportsOf(data, userId)
        .filter(isCalled(q, reader))
        .filter(hasInProfile(reader, Object.fromEntries(fields)))
      const { entries, cursor } = pageOf(found, { cursor: input.cursor })
      // Assignees are worked out once for each task, ahead of the loop over members. The figures
      // cover only what the caller can open, so a member's own list may hold more.
      const assigned = tasksFor(userId).map((post) => ({ post, ids: idsOf(assigneesOf(data, post)) }))
      const users = entries.map((member) => {
        const own = assigned.filter(({ ids }) => ids.includes(member.id))
        const completed = own.filter(({ post }) => isDoneBy(data, post, member.id)).length
        return { ...member, typeSpecificProps: { listItemType: 'user', task: { total: own.length, completed } } }
      })
      return { users, cursor }
    },
    getMyTeamXLS({ email }: { email: string }, { userId }: Caller) {
      if (!reportsOf(data, userId).length) throw new GraphQLError('Nobody reports to you')
      sendMail(tenant, { kind: 'report', to: email, name: 'Tasks of the team' })
      return true
    },
    getTaskDashboardInfo: ({ roomId }: { roomId: number }, { userId }: Caller) =>
      roomTaskOptions(data, findRoom(data, roomId, userId)),
    getTaskDashboard({ input }: Input<Wanted & { type: keyof typeof lists }>, caller: Caller) {
      const { posts, cursor } = lists[input.type]({ input }, caller)
      // A post without a folder or room keeps that empty value, as `pick` needs an object.
      const rows = posts.map(({ id, content, folder, room, typeSpecificProps }) => ({
        __typename: 'Post',
        id,
        content: pick(content, ['id', 'title', 'form']),
        folder: folder && pick(folder, ['id', 'name']),
        room: room && pick(room, ['id', 'name']),
        typeSpecificProps,
      }))
      return { taskDashboard: { posts: rows }, cursor }
    },
  }
}
