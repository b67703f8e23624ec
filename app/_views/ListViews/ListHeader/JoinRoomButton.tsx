import { faRightToBracket } from '@fortawesome/free-solid-svg-icons/faRightToBracket'
import { Button } from 'kits/buttons/buttonIndex'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { Translate } from '~/_translate/Translate'
import { useJoinRoom } from '~/graphql/hooks/rooms/mutations/useJoinRoom'

export function JoinRoomButton({ roomId }: { roomId: number }) {
  const { joinRoom, loading } = useJoinRoom({ roomId })
  const { enqueueError } = useErrorSnackbar()
  // The room shows as joined at once, which takes this button away: only the promise still tells of a refusal.
  const handleClick = () =>
    joinRoom().catch(() =>
      enqueueError(<Translate id="loop_join_failed" defaultText="You could not join the room. Please try again." />),
    )
  return (
    <Button
      type="button"
      width="fit-content"
      text={<Translate id="loop_join" />}
      loading={loading}
      rightIcon={loading ? undefined : faRightToBracket}
      onClick={() => void handleClick()}
    />
  )
}
