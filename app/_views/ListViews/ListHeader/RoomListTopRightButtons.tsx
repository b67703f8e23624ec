import { SubscribeButton } from '~/_components/Buttons'
import type { HeaderRoom } from './HeaderRoom'
import { JoinRoomButton } from './JoinRoomButton'

/** Nothing until the room has arrived: before, nobody knows whether the member is in it. */
export function RoomListTopRightButtons({ room: { id, isMember, isSubscribed } }: { room: HeaderRoom }) {
  if (id === undefined) return null
  return isMember ? <SubscribeButton roomId={id} active={!!isSubscribed} /> : <JoinRoomButton roomId={id} />
}
