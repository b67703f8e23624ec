/*
 * Reads the room by its id and lays its member count over an icon that opens the `roomMembers`
 * dialog.
 */
import { faUsers } from '@fortawesome/free-solid-svg-icons/faUsers'
import { Icon } from 'kits/icons/iconIndex'
import { useContext } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { useRoom } from '~/graphql/hooks/rooms/query/useRoom'
import { OnlinePresenceContext } from '~/graphql/hooks/user/OnlinePresenceContext'
import { CountedIcon } from './CountedIcon'

/** Shows how many members a room has, and opens their list. */
export function MembersButton({ room: { id: roomId } }: { room: { id: number } }) {
  // Only the id is taken from the property; the count comes from this query.
  const { data: room } = useRoom({ roomId })
  const { openModal } = useModal()
  const label = useTranslate({ id: 'members' })
  const presence = useContext(OnlinePresenceContext) // dialogs stand outside of it
  // Hands over the presence of the render that was pressed. A room without members shows no
  // number, but its icon still opens the dialog.
  const open = () =>
    openModal(ModalTypes.roomMembers, { title: <Translate id="members" />, secondary: true }, { roomId, presence })
  return (
    <CountedIcon count={room.totalMembers}>
      <Icon icon={faUsers} label={label} onClick={open} />
    </CountedIcon>
  )
}
