import { useRoom } from '~/graphql/hooks/rooms/roomsHooksIndex'
import { usePostContextState } from '../PostContext/PostContext'
import { ModeTypes } from '../PostContext/types'

/** What a room says of the posts that are written for it. */
interface PostCreationInfo {
  /** They go to the room's owners. */
  isRequestRoom?: boolean | null
  membersSubscribedToRoom?: number | null
  visibility?: string | null
}

/** The room that a post is written for, and whom it notifies. */
export function useNotifiedRoom() {
  const roomId = usePostContextState(({ mode, isPrivate, state, saved }) =>
    mode === ModeTypes.view || isPrivate ? undefined : (state.roomId ?? saved?.room?.id),
  )
  const { data: room, loading } = useRoom({ roomId: roomId ?? Number.NaN })
  const info: PostCreationInfo = {
    visibility: room.isPrivate ? 'private' : 'public',
    ...room.typeSpecificProps?.postCreationInfo,
  }
  return { room, loading, info }
}
