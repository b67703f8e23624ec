/*
 * Gives a member of a room what the client needs to join its call: a meeting name and a signature
 * for it.
 */
import type { TenantContext } from '../context.ts'
import { json } from '../http.ts'
import { roomOf } from '../resolvers/rooms/roomAccess.ts'
import type { Route } from './routes.ts'

/** Lets members into the calls of their rooms. */
export const videoCalls = ({ data, meetings }: TenantContext): Route[] => [
  {
    method: 'POST',
    path: /^\/video_calls\/signature\.json$/,
    answer({ res, body: { roomId }, userId }) {
      if (!userId) return json(res, { error: 'Not signed in' }, 401)
      // An unknown room has no members to look through, so it is refused in the same way.
      if (!roomOf(data, roomId)?.memberIds.includes(userId))
        return json(res, { error: 'Only members of a room can join its calls' }, 403)
      // Derived from the room alone, so everyone from room 7 meets in `chat-7`.
      const meetingName = `chat-${roomId}`
      json(res, { signature: meetings.sign(meetingName), meetingName, password: 'sample' })
    },
  },
]
