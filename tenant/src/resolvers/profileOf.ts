import type { Data } from '../data/data.ts'

/** A member with all that others may read of one, as the asking member sees it. */
export function profileOf({ members, groups, rooms, chats }: Data, memberId: number, askingId: number) {
  const member = members.find(({ id }) => id === memberId)
  return (
    member && {
      ...member,
      localAuth: !member.authType,
      groups: groups.filter(({ id }) => member.groupIds.includes(id)),
      subscribed: member.followerIds.includes(askingId),
      roomsIdsAdminOf: [...rooms, ...chats].filter(({ ownerIds }) => ownerIds.includes(memberId)).map(({ id }) => id),
    }
  )
}
