import { useSnackbar } from 'kits/toasts/toastIndex'
import { Translate } from '~/_translate/Translate'
import { useJoinOpenRoom } from '~/_views/ListViews/useJoinOpenRoom'
import { ConfirmedOption } from './ConfirmedOption'
import type { OptionProps } from './OptionProps'

export function JoinRoom({ label, icon, roomId }: OptionProps) {
  const { enqueueSnackbar } = useSnackbar()
  const { join, loading } = useJoinOpenRoom({
    roomId: Number(roomId),
    onJoined: () =>
      enqueueSnackbar(<Translate id="you_are_now_a_member_of_room" />, {
        anchorOrigin: { vertical: 'top', horizontal: 'center' },
      }),
  })
  // The room shows as joined at once: the question needn't wait for the server.
  return (
    <ConfirmedOption label={label} icon={icon} messageId="join_room_confirmation" loading={loading} action={join} />
  )
}
