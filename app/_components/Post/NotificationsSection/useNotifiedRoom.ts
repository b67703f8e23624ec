import { useRoom } from '~/graphql/hooks/rooms/roomsHooksIndex'
import { usePostContextState } from '../PostContext/PostContext'
import { ModeTypes, type PostNotificationInfo } from '../PostContext/types'

/** The room that a post is written for, and what it says of its notifications. */
export function useNotifiedRoom() {
  const { roomId, chosen } = usePostContextState(({ mode, isPrivate, state, saved, postNotificationInfo }) => ({
    roomId: mode === ModeTypes.view || isPrivate ? undefined : (state.roomId ?? saved?.room?.id),
    chosen: postNotificationInfo,
  }))
  const { data: room, loading } = useRoom({ roomId: roomId ?? Number.NaN })
  const own: PostNotificationInfo = {
    roomName: room.name,
    totalMembers: room.totalMembers,
    visibility: room.isPrivate ? 'private' : 'public',
    ...room.typeSpecificProps?.postCreationInfo,
  }
  // where no room was picked, as in an edit, the post's own tells of itself
  return { room, loading, info: chosen.roomName ? chosen : own }
}
