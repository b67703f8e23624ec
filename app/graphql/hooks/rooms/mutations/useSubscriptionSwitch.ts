import type { TypedDocumentNode } from '@apollo/client'
import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { ROOM_DETAILS_FIELDS } from '~/graphql/gql/src/rooms/fragments/roomDetailsFields'

interface RoomSubscription {
  __typename: 'Room'
  id: number
  isSubscribed: boolean
}

/** A member subscribes to a room with all its folders, or to none of them. It shows at once. */
export function useSubscriptionSwitch<Data>(
  document: TypedDocumentNode<Data, { roomId: number }>,
  roomId: number | string,
  isSubscribed: boolean,
  answerWith: (room: RoomSubscription) => Data,
) {
  const id = Number(roomId)
  const [mutate, { loading, error }] = useMutation(document, {
    variables: { roomId: id },
    optimisticResponse: answerWith({ __typename: 'Room', id, isSubscribed }),
    update: (cache) =>
      cache.updateFragment(
        { id: `Room:${id}`, fragment: ROOM_DETAILS_FIELDS, fragmentName: 'roomDetailsFields' },
        (room) =>
          room && {
            ...room,
            isSubscribed,
            folders: (room.folders ?? []).map((folder) => ({ ...folder, subscribed: isSubscribed })),
          },
      ),
  })
  const run = useCallback(() => {
    mutate().catch(() => {}) // told by `error`; the cache takes the change back
  }, [mutate])
  return [run, { loading, error }] as const
}
