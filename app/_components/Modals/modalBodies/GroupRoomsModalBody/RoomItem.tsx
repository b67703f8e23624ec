/*
 * Shows a room of a group as a LinkItem, with a badge that tells whether the group owns it or its
 * members merely belong to it. Removal passes on the room's id and the current search text.
 */
import { IconImageSvgPreview } from 'kits/icons/iconIndex'
import { styled, TextBadge } from 'kits/settings-theme/themeIndex'
import { RoomOwnershipType } from '~/_components/Group'
import { roomOwnershipLanguageMap } from '~/_components/Group/groupTables'
import type { ListedRoom } from '~/_components/ListItems/Room/RoomItem'
import { Translate } from '~/_translate/Translate'
import { useRemoveRoomFromGroup } from '~/graphql/hooks/rooms/mutations/useRemoveRoomFromGroup'
import { LinkItem } from '../GroupLinks/LinkItem'

/**
 * Neutral by default; the primary colours depend on the data-ownership attribute that RoomItem
 * sets, and apply only when it reads "owner".
 */
const Badge = styled(TextBadge)(({ theme: { color } }) => ({
  width: 'fit-content',
  padding: '0.25rem 0.5rem',
  borderRadius: '0.375rem',
  background: color.neutral[100],
  color: color.neutral[600],
  '&[data-ownership=owner]': { background: color.primary, color: color.primaryText },
}))

interface RoomItemProps {
  groupId: number
  room: ListedRoom & { id: number }
  /** What the list is searched for. */
  searchValue: string
  /** The rooms that the group owns. */
  ownerRooms?: readonly number[]
}

export function RoomItem({ groupId, room: { id, name, iconUrl, svgIcon }, searchValue, ownerRooms }: RoomItemProps) {
  const { removeRoomFromGroup, loading } = useRemoveRoomFromGroup({ groupId })
  // With ownerRooms of 3 and 8, room 8 is owned and room 5 is not. Without the list a room would
  // read as Member, which is why RoomList passes no entries until it knows the owned ones.
  const ownership = ownerRooms?.includes(id) ? RoomOwnershipType.owner : RoomOwnershipType.member
  return (
    <LinkItem
      cover={<IconImageSvgPreview src={iconUrl} svgIcon={svgIcon} size={80} border="square" />}
      name={name}
      badge={
        <Badge data-ownership={ownership}>
          <Translate id={roomOwnershipLanguageMap[ownership]} />
        </Badge>
      }
      questionId="are_you_sure_you_want_to_delete_room_relationship"
      onRemove={() => removeRoomFromGroup(id, searchValue)}
      isRemoving={loading}
    />
  )
}
