import { faRightToBracket } from '@fortawesome/free-solid-svg-icons/faRightToBracket'
import { Button } from 'kits/buttons/buttonIndex'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { Translate } from '~/_translate/Translate'
import { useFocusPassedToList } from '~/_views/ListViews/useFocusPassedToList'
import { usePostListRefetchContext } from '~/graphql/hooks/posts/PostListRefetchContext'
import { postListKey } from '~/graphql/hooks/posts/query/usePostList'
import { useJoinRoom } from '~/graphql/hooks/rooms/mutations/useJoinRoom'

export function JoinRoomButton({ roomId }: { roomId: number }) {
  const { joinRoom, loading } = useJoinRoom({ roomId })
  const { enqueueError } = useErrorSnackbar()
  const lists = usePostListRefetchContext()
  // Posts are for members: the list has come without them.
  const reloadPosts = () =>
    lists?.setShouldRefetchPostList([{ key: postListKey({ type: 'rooms', id: roomId }), shouldRefetch: true }])
  // The room shows as joined at once, which takes this button away: only the promise still tells of a refusal.
  const handleClick = () =>
    joinRoom().then(reloadPosts, () =>
      enqueueError(<Translate id="loop_join_failed" defaultText="You could not join the room. Please try again." />),
    )
  return (
    <Button
      ref={useFocusPassedToList()}
      type="button"
      width="fit-content"
      text={<Translate id="loop_join" />}
      loading={loading}
      rightIcon={loading ? undefined : faRightToBracket}
      onClick={() => void handleClick()}
    />
  )
}
