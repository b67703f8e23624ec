import { useLeaveForHome } from '~/_components/Room/OpenRoom/useLeaveForHome'
import { useLeaveRoom } from '~/graphql/hooks/rooms/roomsHooksIndex'
import { ConfirmedOption } from './ConfirmedOption'
import type { OptionProps } from './OptionProps'

export function LeaveRoom({ label, icon, roomId }: OptionProps) {
  const { leaveRoom } = useLeaveRoom({ roomId, leaveScreen: useLeaveForHome(roomId) })
  return <ConfirmedOption label={label} icon={icon} messageId="leave_room_confirmation" action={leaveRoom} />
}
