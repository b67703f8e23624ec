/*
 * Makes two private rooms for policies and the posts in them. Both functions read the same
 * `rules`, and a room's place in that list links the two: it gives the room its id, by which
 * `createPolicies` finds it again.
 */
import { now } from '../now.ts'
import { createPost } from './createPost.ts'
import { formOf } from './forms.ts'
import type { Post } from './posts.ts'
import type { Room } from './rooms.ts'

/**
 * The rooms get 64 and 65.
 */
const FIRST_ROOM = 64
/**
 * Seven policies take the ids 881 to 887.
 */
const FIRST_POLICY = 881
/**
 * In seconds, like the timestamps here.
 */
const DAY = 24 * 3600

/** Titles are stored as HTML. */
const rules = [
  {
    name: 'Fair conduct',
    icon: 'faHandshake',
    policies: ['Respect on board', 'Gifts &amp; invitations', 'Alcohol and watches', 'Speaking up'],
  },
  {
    name: 'Data and devices',
    icon: 'faLock',
    policies: ['Passwords', 'Phones on the bridge', 'Photos of passengers'],
  },
]

/** They have the same 49 members, the first of whom, Carlos Fischer, owns them. Home feeds do without them. */
export const policyRooms = () =>
  rules.map(({ name, icon }, place) => {
    const id = FIRST_ROOM + place
    // The single folder shares the id of its room.
    return {
      id,
      name,
      memberIds: Array.from({ length: 49 }, (_, at) => 31 + at),
      ownerIds: [31],
      subscriberIds: [],
      folders: [{ id, name: 'What we agree on', subscriberIds: [], formId: formOf('policy').id }],
      type: 'Discussion',
      svgIcon: { name: icon, type: 'solid', color: '#ffffff', backgroundColor: '#4B5B9A' },
      area: 'Ashore',
      isPrivate: true,
      typeSpecificProps: { roomSettings: { hidePostsFromHomefeed: true } },
    }
  })

/** Members go from one to the next: some have accepted all, some none. The very first has been accepted by everybody. */
export function createPolicies(rooms: Room[]): Post[] {
  // `at` counts within a room, `place` over both: Passwords has 0 and 4.
  const all = rules.flatMap(({ policies }, room) => policies.map((title, at) => ({ title, at, room, policies })))
  return all.map(({ title, at, room, policies }, place) => {
    // Throws if the rooms handed in lack 64 or 65.
    const { id: roomId, folders, ownerIds, memberIds } = rooms.find(({ id }) => id === FIRST_ROOM + room)!
    const { id: folderId, formId } = folders[0]!
    const createdTimestamp = now() - (60 - place) * DAY
    // With four policies the remainder is taken by 5. In the first room member 34 gets 4 and
    // accepts all four, 36 gets 1 and accepts just the first, and 35 gets 0 and accepts none but
    // the very first, which `place === 0` gives to everybody.
    const accepting = memberIds.filter((id) => place === 0 || (id + room) % (policies.length + 1) > at)
    return createPost(
      {
        id: FIRST_POLICY + place,
        roomId,
        folderId,
        formId,
        userId: ownerIds[0]!,
        createdTimestamp,
        views: memberIds.map((userId) => ({ userId, timestamp: createdTimestamp + 60 * userId, sinceEdit: true })),
        answers: Object.fromEntries(accepting.map((id) => [id, { response: 1, checkedIn: false }])),
      },
      title,
      '<p>Please read this to its end, and tell us at the bottom that you agree.</p>',
    )
  })
}
