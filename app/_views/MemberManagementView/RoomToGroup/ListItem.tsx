/*
 * Shows a group with its role in the room and unlinks it after a confirmation. Ownership comes
 * from the group's own list of rooms; where that is absent or lacks the room, it counts as a
 * member.
 */
import { GroupItem, RoomOwnershipType } from '~/_components/Group'
import { useConfirmUnlink } from '~/_components/Group/useConfirmUnlink'
import type { GroupRecord } from '~/graphql/hooks/groups/groupsHooksIndex'
import { useRemoveRoomFromGroup } from '~/graphql/hooks/rooms/mutations/useRemoveRoomFromGroup'

interface ListItemProps {
  group: GroupRecord
  roomId: number
}

/** One linked group. */
export function ListItem({ group, roomId }: ListItemProps) {
  const { removeRoomFromGroup, loading } = useRemoveRoomFromGroup({ groupId: group.id })
  const confirmUnlink = useConfirmUnlink()
  return (
    <GroupItem
      group={group}
      hideCounts
      roomOwnership={group.ownerRooms?.includes(roomId) ? RoomOwnershipType.owner : RoomOwnershipType.member}
      showRemoveButton
      removeLoading={loading}
      onRemoveClick={() =>
        confirmUnlink({
          titleId: 'remove_group',
          questionId: 'are_you_sure',
          name: group.name,
          // Returns the promise, so that the dialog can stay open and show a refusal.
          unlink: () => removeRoomFromGroup(roomId),
        })
      }
    />
  )
}
