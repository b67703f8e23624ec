import { Row } from 'kits/settings-theme/themeIndex'
import { useRoomEditorContext, ViewTypes } from '~/_components/Room/OpenRoom/RoomEditorContext'
import type { HeaderRoom } from './HeaderRoom'
import { JoinRoomButton } from './JoinRoomButton'
import { RoomSettingsButton } from './RoomSettingsButton'
import { RoomSubscribeButton } from './RoomSubscribeButton'

interface RoomListTopRightButtonsProps {
  room: HeaderRoom
  /** Shows icons where the header's row has gone. */
  noText?: boolean
}

/** Nothing until the room has arrived: before, nobody knows whether the member is in it. Nor while it is edited. */
export function RoomListTopRightButtons({
  room: { id, isMember, isSubscribed },
  noText = false,
}: RoomListTopRightButtonsProps) {
  const { currentView } = useRoomEditorContext()
  if (id === undefined || currentView !== ViewTypes.view) return null
  return (
    <Row>
      <RoomSettingsButton />
      {isMember ? (
        <RoomSubscribeButton roomId={id} subscribed={!!isSubscribed} noText={noText} />
      ) : (
        <JoinRoomButton roomId={id} />
      )}
    </Row>
  )
}
