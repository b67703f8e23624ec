import { useAction } from 'kits/toasts/toastIndex'
import type { ComponentType } from 'react'
import { useNavigate } from 'react-router'
import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { useRouteLinkRoomMemberExport } from '~/plugins/RouteLinkRoomMemberExport/useRouteLinkRoomMemberExport'
import { Section } from '../Section'
import { CopyRoomSettings } from './CopyRoomSettings'
import { DeleteRoom } from './DeleteRoom'
import { EditRoom } from './EditRoom'
import { HideShowFeed } from './HideShowFeed'
import { JoinRoom } from './JoinRoom'
import { LeaveRoom } from './LeaveRoom'
import { OptionButton } from './OptionButton'
import type { OptionProps } from './OptionProps'

/** Who carries out the actions that are more than a link, by their ids. */
const optionMap = new Map<string, ComponentType<OptionProps>>([
  ['delete_room', DeleteRoom],
  ['hide_show_feed', HideShowFeed],
  ['join_room', JoinRoom],
  ['leave_room', LeaveRoom],
  ['room_settings', EditRoom],
  ['copy_room_settings', CopyRoomSettings],
])

/** Whatever has no element of its own: it leads on, or does what it brings along, once at a time. */
function PlainOption({ label, icon, href, callback }: OptionProps) {
  const navigate = useNavigate()
  const { run, running } = useAction({ failure: 'toast' })
  const act = () => void (href ? navigate(href) : callback && run(callback))
  return <OptionButton label={label} icon={icon} loading={running} onClick={act} />
}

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
