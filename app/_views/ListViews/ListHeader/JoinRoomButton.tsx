/*
 * Offers to join an open room. The click and the loading state both come from useJoinOpenRoom, and
 * while it is loading the button drops its own icon.
 */
import { faRightToBracket } from '@fortawesome/free-solid-svg-icons/faRightToBracket'
import { Button } from 'kits/buttons/buttonIndex'
import { Translate } from '~/_translate/Translate'
import { useFocusPassedToList } from '~/_views/ListViews/useFocusPassedToList'
import { useJoinOpenRoom } from '~/_views/ListViews/useJoinOpenRoom'

export function JoinRoomButton({ roomId }: { roomId: number }) {
  const { join, loading } = useJoinOpenRoom({ roomId })
  return (
    <Button
      ref={useFocusPassedToList()}
      width="fit-content"
      text={<Translate id="loop_join" />}
      loading={loading}
      rightIcon={loading ? undefined : faRightToBracket}
      onClick={join}
    />
  )
}
