import { useFailureToast } from 'kits/toasts/toastIndex'
import { PhraseError } from '~/_translate/PhraseError'
import { useJoinRoom } from '~/graphql/hooks/rooms/mutations/useJoinRoom'

/** Joins the room whose list is open. A failure is told; `onJoined` runs only once it is clear that the server has agreed. */
export function useJoinOpenRoom({ roomId, onJoined }: { roomId: number; onJoined?: () => void }) {
  const { joinRoom, loading } = useJoinRoom({ roomId })
  const { attempt } = useFailureToast('room-not-joined')
  // The room shows as joined at once, which may take the button away: only the promise still tells of a failure.
  const join = () =>
    void attempt(async () => {
      const isJoined = await joinRoom().catch(() => {
        throw new PhraseError('loop_join_failed', 'You could not join the room. Please try again.')
      })
      if (isJoined) onJoined?.()
    })
  return { join, loading }
}
