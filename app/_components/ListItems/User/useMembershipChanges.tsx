/*
 * Gives the member menu its two actions, changing ownership and removing from the room. The groups
 * of the room are requested as soon as the hook has mounted. An action waits for that answer,
 * looks whether one of the member's own groups stands in the way, and then either shows that
 * obstacle or sends the change and reports it.
 */
import { useFailureToast, useSnackbar } from 'kits/toasts/toastIndex'
import { type ReactNode, useEffect, useRef } from 'react'
import { firstEmailOf } from '~/_helpers/firstEmailOf'
import { Translate } from '~/_translate/Translate'
import { type LinkedGroup, useReadRoomGroups } from '~/graphql/hooks/groups/query/useReadRoomGroups'
import { useRemoveMemberFromRoom, useSetMemberAsRoomOwner } from '~/graphql/hooks/rooms/roomsHooksIndex'
import type { ListedUser } from './ListedUser'

const ownerByGroup = (
  <Translate
    id="owner_by_group"
    defaultText="This member is part of an owner group. Please remove them from the group or remove the group from the room"
  />
)
const memberByGroup = (
  <Translate
    id="member_by_group"
    defaultText="This member is part of a group. Please remove them from the group or remove the group from the room"
  />
)

export interface RoomMember {
  user: ListedUser
  /** The room that they are a member of. */
  roomId: number | string
}

/** What an open menu changes of a member. What they are by a group that is linked to the room, that group alone decides. */
export function useMembershipChanges({ user, roomId }: RoomMember) {
  const { setMemberAsRoomOwner } = useSetMemberAsRoomOwner({ roomId })
  const { removeMemberFromRoom } = useRemoveMemberFromRoom({ roomId })
  const { readRoomGroups } = useReadRoomGroups({ roomId })
  const { enqueueSnackbar } = useSnackbar()
  const { attempt } = useFailureToast('member-not-changed')

  // Asked for while the member still chooses.
  const linkedGroups = useRef<Promise<LinkedGroup[]>>(undefined)
  // The empty `catch` only keeps a failure from counting as an unhandled rejection. The ref holds
  // the original promise, so an action that awaits it still fails, inside `attempt`.
  useEffect(() => {
    linkedGroups.current = readRoomGroups()
    linkedGroups.current.catch(() => {}) // told if it matters
  }, [readRoomGroups])

  const { id: userId, displayName, alias, isRoomAdmin } = user
  const findOwnGroups = async () => {
    const groups = (await linkedGroups.current) ?? []
    return groups.filter((group) => user.groups?.some(({ id }) => id === group.id))
  }
  // `Number` is needed because `roomId` may be a string, and `includes` wouldn't find '3' among
  // numbers.
  const ownsByGroup = async () =>
    (await findOwnGroups()).some(({ ownerRooms }) => ownerRooms?.includes(Number(roomId))) && ownerByGroup
  const joinedByGroup = async () => (await findOwnGroups()).length > 0 && memberByGroup

  const change = (findObstacle: () => Promise<ReactNode>, send: () => Promise<unknown>, doneId: string) =>
    attempt(async () => {
      // Either falsy or the words to show. With an obstacle nothing is sent, and the words take
      // the place of the success message.
      const obstacle = await findObstacle()
      if (!obstacle) await send()
      enqueueSnackbar(
        obstacle || <Translate id={doneId} extraProps={{ name: displayName || alias || firstEmailOf(user) }} />,
      )
    })
  return {
    // Only taking ownership away can meet an obstacle; making someone an owner skips the groups.
    // `isRoomAdmin` is the state before the change, hence the negation.
    toggleOwner: () =>
      change(
        async () => !!isRoomAdmin && ownsByGroup(),
        () => setMemberAsRoomOwner({ userId, isAdmin: !isRoomAdmin }),
        isRoomAdmin ? 'smart_user_removed_as_room_admin' : 'smart_user_is_now_a_room_admin',
      ),
    // Here one linked group of the member is enough to refuse, whether it owns the room or not.
    remove: () =>
      change(joinedByGroup, () => removeMemberFromRoom(userId), 'smart_name_has_been_removed_from_this_room'),
  }
}
