import type { ApolloCache } from '@apollo/client'
import type { Modifier } from '@apollo/client/cache'
import type { FieldChanges } from './changeRoom'

interface RoomMember {
  roomId: number
  userId: number
}

/** Changes a member, or each of their fields, in all lists of a room's members. */
export const changeRoomMember = (
  cache: ApolloCache,
  { roomId, userId }: RoomMember,
  // biome-ignore lint/suspicious/noExplicitAny: each field holds something else
  fields: FieldChanges | Modifier<any>,
) => cache.modify({ id: cache.identify({ __typename: 'RoomMember', roomId, id: userId }), fields })
