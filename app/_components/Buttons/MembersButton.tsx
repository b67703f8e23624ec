import { faUsers } from '@fortawesome/free-solid-svg-icons/faUsers'
import { Icon } from 'kits/icons/iconIndex'
import { styled, TextBadge } from 'kits/settings-theme/themeIndex'
import { useContext } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { useRoom } from '~/graphql/hooks/rooms/query/useRoom'
import { OnlinePresenceContext } from '~/graphql/hooks/user/OnlinePresenceContext'

const Box = styled('span')({ position: 'relative', display: 'inline-flex', marginLeft: '0.5rem' })
const Counter = styled(TextBadge)(({ theme: { color } }) => ({
  position: 'absolute',
  right: 0,
  bottom: 0,
  boxSizing: 'border-box',
  minWidth: '1rem',
  padding: '0 0.125rem',
  borderRadius: '0.5rem',
  background: color.neutral[500],
  color: color.white,
  fontSize: '0.7rem',
  lineHeight: '1rem',
  textAlign: 'center',
  pointerEvents: 'none',
}))

/** Shows how many members a room has, and opens their list. */
export function MembersButton({ room: { id: roomId } }: { room: { id: number } }) {
  const { data: room } = useRoom({ roomId })
  const { openModal } = useModal()
  const label = useTranslate({ id: 'members' })
  const { totalMembers } = room
  const presence = useContext(OnlinePresenceContext) // dialogs stand outside of it
  const open = () =>
    openModal(ModalTypes.roomMembers, { title: <Translate id="members" />, secondary: true }, { roomId, presence })
  return (
    <Box>
      <Icon icon={faUsers} label={label} onClick={open} />
      {!!totalMembers && <Counter>{totalMembers}</Counter>}
    </Box>
  )
}
