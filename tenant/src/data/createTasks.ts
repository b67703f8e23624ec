import { now } from '../now.ts'
import { createRoomPost } from './createPost.ts'
import type { Group } from './groups.ts'
import { type Member, mentionOf } from './members.ts'
import type { Post } from './posts.ts'
import type { Folder, Room } from './rooms.ts'

const DAY = 24 * 3600
const work = 'Check|Clean|Grease|Paint|Replace'.split('|')
const parts =
  'anchor winch|bow door|car deck lights|galley vents|port davit|starboard davit|fire doors|gangway|rudder bearing|deck drains|raft racks|mooring lines|radar mast|ballast valves|funnel cover'.split(
    '|',
  )

/**
 * What has to be done until a ship leaves the dock. Lena Berg has 75 open tasks, some without a date. Each of the
 * others is shared by three members, but for one that is a group's and one that asks everybody for an answer.
 */
export function createTasks(members: Member[], rooms: Room[], groups: Group[]): Post[] {
  const room = rooms.find(({ name }) => name === 'Refit')!
  const { folders, ownerIds, memberIds } = room
  const [orders, rounds] = folders
  const today = Math.floor(now() / DAY) * DAY
  const team = members.filter(({ id }) => memberIds.includes(id) && !ownerIds.includes(id))
  const lena = team.find(({ username }) => username === 'lena.berg')!
  const others = team.filter((member) => member !== lena)

  let id = 900
  function task(folder: Folder, title: string, values: Record<string, unknown>) {
    id++
    // Some weeks old, so that they don't fill the home feeds.
    return createRoomPost(room, folder, { id, createdTimestamp: today - 30 * DAY - 3600 * id }, title, values)
  }
  const dueIn = (days: number) => today + days * DAY + 12 * 3600

  const ofOne = Array.from({ length: 75 }, (_, place) =>
    task(orders!, `${work[place % work.length]} the ${parts[Math.floor(place / work.length)]}`, {
      done: place % 4 ? 'Not started' : 'In progress',
      priority: ['High', 'Medium', 'Low', undefined][place % 4],
      due_date: place % 6 ? dueIn(((place * 7) % 60) - 5) : undefined,
      assigned_to: [mentionOf(lena)],
    }),
  )
  const shared = others.map((_, place) =>
    task(orders!, `Empty cabin ${201 + place}`, {
      done: ['Completed', 'Not started', 'Completed', 'In progress', 'Completed'][place % 5],
      priority: 'Medium',
      due_date: dueIn(place - 10),
      assigned_to: [0, 1, 3].map((step) => mentionOf(others[(place + step) % others.length]!)),
    }),
  )
  const club = groups.find(({ name }) => name === 'Choir club')!
  const ofGroup = task(orders!, 'Sing at the relaunch', {
    done: 'Not started',
    priority: 'Low',
    due_date: dueIn(45),
    assigned_to: [{ group_id: club.id, group_name: club.name }],
  })
  const ofAll = task(rounds!, 'Read the rules of the dry dock', { due_date: dueIn(7) })
  ofAll.answers = Object.fromEntries(
    team.filter(({ id }) => id % 3 === 0).map((member) => [member.id, { response: 'Completed', checkedIn: false }]),
  )
  return [...ofOne, ...shared, ofGroup, ofAll]
}
