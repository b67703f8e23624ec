/*
 * Gives tasks on board their assignees and the answers of those who are done. shareTasks changes
 * the posts it is handed, while createShipTasks returns new ones; both go through give(). Tasks
 * that already have assignees are left alone, so a second run of shareTasks changes nothing, and
 * the new tasks would pass through it untouched.
 */
import { now } from '../now.ts'
import { createRoomPost } from './createPost.ts'
import { formOf } from './forms.ts'
import { type Member, mentionOf } from './members.ts'
import type { Post } from './posts.ts'
import type { Room } from './rooms.ts'

const HOUR = 3600
const DAY = 24 * HOUR

/** Says who has a task, and who of them has done it. */
function give(post: Post, asked: Member[], doneBy: number[]) {
  post.content.form.assigned_to = { name: 'assigned_to', value: asked.map(mentionOf) }
  // Earlier answers stay, except that a member in doneBy gets the new one. Posts without answers
  // work too, as spreading undefined adds nothing.
  post.answers = {
    ...post.answers,
    ...Object.fromEntries(doneBy.map((id) => [id, { response: 'Completed', checkedIn: false }])),
  }
}

const isAboard = ({ name }: Room) => name === 'Bridge' || name === 'Engine room'

/** On board, whoever writes a task has the others do it. What was due long ago is done. */
export function shareTasks(posts: Post[], members: Member[], rooms: Room[]) {
  for (const post of posts) {
    const room = rooms.find(({ id }) => id === post.roomId)
    const { assigned_to, due_date } = post.content.form
    if (!room || !isAboard(room) || post.formId !== formOf('task').id || assigned_to) continue
    const asked = members.filter(({ id }) => id !== post.userId && room.memberIds.includes(id))
    // Without a due date this compares NaN, which is never smaller, so such a task does not count
    // as long due.
    const isLongDue = Number(due_date?.value) < now() - 14 * DAY
    // Of the tasks not long due, one id in three has an answer, from the first member asked: 100 %
    // 3 is 1, while 101 and 102 give none.
    const doneBy = isLongDue ? asked : asked.slice(0, post.id % 3 === 1 ? 1 : 0)
    give(
      post,
      asked,
      doneBy.map(({ id }) => id),
    )
  }
}

/** For those who try the tenant: one is late, one nearly done. */
export function createShipTasks(members: Member[], rooms: Room[], origin: string): Post[] {
  const tasks = [
    { title: 'Send in the engine hours of last month', place: 'Bridge', age: 1.5, due: -1, asked: [2], doneBy: [] },
    {
      title: 'New batteries for the emergency beacon',
      place: 'Bridge',
      age: 280,
      due: 2,
      asked: [1, 2, 5],
      doneBy: [1, 5],
    },
    {
      title: 'Order gaskets for the spring refit',
      place: 'Engine room',
      age: 290,
      due: 6,
      asked: [1, 3, 4],
      doneBy: [1],
    },
  ]
  // Ages count in hours, due dates in days: a due of -1 lies one day back.
  return tasks.map(({ title, place, age, due, asked, doneBy }, index) => {
    const room = rooms.find(({ name }) => name === place)!
    const folder = room.folders.find(({ formId }) => formId === formOf('task').id)!
    const post = createRoomPost(room, folder, { id: 1021 + index, createdTimestamp: now() - age * HOUR }, title, {
      body: '<p>Please tick this off here once it is done.</p>',
      due_date: now() + due * DAY,
      priority: 'High',
    })
    give(
      post,
      members.filter(({ id }) => asked.includes(id)),
      doneBy,
    )
    post.content.coverUrl = `${origin}/cdn/covers/${4 - index}.svg`
    return post
  })
}
