import { useLeaveForHome } from '~/_components/Room/OpenRoom/useLeaveForHome'
import { useDeleteRoom } from '~/graphql/hooks/rooms/roomsHooksIndex'
import { ConfirmedOption } from './ConfirmedOption'
import type { OptionProps } from './OptionProps'

export function DeleteRoom({ label, icon, roomId }: OptionProps) {
  const { deleteRoom } = useDeleteRoom({ roomId, leaveScreen: useLeaveForHome(roomId) })
  return <ConfirmedOption label={label} icon={icon} messageId="delete_room_confirmation" action={deleteRoom} />
}
