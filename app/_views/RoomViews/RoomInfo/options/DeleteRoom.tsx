import { useLeaveForHome } from '~/_components/Room/OpenRoom/useLeaveForHome'
import { useTranslate } from '~/_translate/useTranslate'
import { useDeleteRoom } from '~/graphql/hooks/rooms/roomsHooksIndex'
import { ConfirmedOption } from './ConfirmedOption'
import type { OptionProps } from './OptionProps'

export function DeleteRoom({ label, icon, roomId }: OptionProps) {
  const { deleteRoom } = useDeleteRoom({ roomId })
  const leaveForHome = useLeaveForHome(roomId)
  const refusal = useTranslate({
    id: 'delete_room_refused',
    defaultText: 'The room has not been deleted. Please try again, or ask an administrator.',
  })
  const deleteForGood = async () => {
    if (!(await deleteRoom())) throw new Error(refusal)
    leaveForHome()
  }
  return <ConfirmedOption label={label} icon={icon} messageId="delete_room_confirmation" action={deleteForGood} />
}
