import type { ComponentType } from 'react'
import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { useRouteLinkRoomMemberExport } from '~/plugins/RouteLinkRoomMemberExport/useRouteLinkRoomMemberExport'
import { Section } from '../Section'
import { CopyRoomSettings } from './CopyRoomSettings'
import { DeleteRoom } from './DeleteRoom'
import { EditRoom } from './EditRoom'
import { HideShowFeed } from './HideShowFeed'
import { JoinRoom } from './JoinRoom'
import { LeaveRoom } from './LeaveRoom'
import type { OptionProps } from './OptionProps'
import { PlainOption } from './PlainOption'

/** Who carries out the actions that are more than a link, by their ids. */
const optionMap = new Map<string, ComponentType<OptionProps>>([
  ['delete_room', DeleteRoom],
  ['hide_show_feed', HideShowFeed],
  ['join_room', JoinRoom],
  ['leave_room', LeaveRoom],
  ['room_settings', EditRoom],
  ['copy_room_settings', CopyRoomSettings],
])

/** What the member may do with the room, as the server and the tenant's plugins say. */
export function Options() {
  const { options, roomId } = useRoomPostListContext()
  const offered = useRouteLinkRoomMemberExport({ options, roomId }).filter(
    ({ id, href, callback }) => optionMap.has(id) || href || callback,
  )
  if (!offered.length) return null
  return (
    <Section labelId="options">
      <div>
        {offered.map((action) => {
          const Option = optionMap.get(action.id) ?? PlainOption
          return <Option key={action.id} {...action} roomId={roomId} />
        })}
      </div>
    </Section>
  )
}
