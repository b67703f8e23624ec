import { useRouteParams } from 'kits/router/Switch'

/** The member whose profile the address names. */
export function useRoomMemberRouting() {
  const { userId } = useRouteParams()
  return { userId, isValidMemberId: !!userId }
}
