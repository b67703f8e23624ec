import { useFailureToast } from 'kits/toasts/toastIndex'
import { Translate } from '~/_translate/Translate'
import { usePostListRefetchContext } from '~/graphql/hooks/posts/PostListRefetchContext'
import { postListKey } from '~/graphql/hooks/posts/query/usePostList'
import { useJoinRoom } from '~/graphql/hooks/rooms/mutations/useJoinRoom'

/** Joins the room whose list is open. A refusal is told; `onJoined` runs only once the server has agreed. */
export function useJoinOpenRoom({ roomId, onJoined }: { roomId: number; onJoined?: () => void }) {
  const { joinRoom, loading } = useJoinRoom({ roomId })
  const { tellFailure, takeBackFailure } = useFailureToast('room-not-joined')
  const lists = usePostListRefetchContext()
  const handleJoined = () => {
    // Posts are for members: the list has come without them.
    lists?.setShouldRefetchPostList([{ key: postListKey({ type: 'rooms', id: roomId }), shouldRefetch: true }])
    onJoined?.()
  }
  // The room shows as joined at once, which may take the button away: only the promise still tells of a refusal.
  const join = () => {
    takeBackFailure()
    void joinRoom().then(handleJoined, () =>
      tellFailure(<Translate id="loop_join_failed" defaultText="You could not join the room. Please try again." />),
    )
  }
  return { join, loading }
}
