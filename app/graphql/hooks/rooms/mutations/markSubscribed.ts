import type { ApolloCache } from '@apollo/client'
import { ROOM_DETAILS_FIELDS } from '~/graphql/gql/src/rooms/fragments/roomDetailsFields'

/** A member subscribes to a room with all its folders, or to none of them. */
export const markSubscribed = (cache: ApolloCache, roomId: number, isSubscribed: boolean) =>
  cache.updateFragment(
    { id: `Room:${roomId}`, fragment: ROOM_DETAILS_FIELDS, fragmentName: 'roomDetailsFields' },
    (room) =>
      room && {
        ...room,
        isSubscribed,
        folders: (room.folders ?? []).map((folder) => ({ ...folder, subscribed: isSubscribed })),
      },
  )
