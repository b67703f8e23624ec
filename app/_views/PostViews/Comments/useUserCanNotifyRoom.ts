import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { AdminLevel } from '~/types/typesIndex'

/** They may notify any room; others do so in those that they own. */
const NOTIFY_ADMNIN_LEVELS: unknown[] = [AdminLevel.super, AdminLevel.app]

/** Whether the member may have the whole room told of a comment. */
export function useUserCanNotifyRoom() {
  const roomId = usePostContextState(({ saved }) => saved?.room?.id)
  const { adminLevel, roomsIdsAdminOf } = useUser().data ?? {}
  if (!roomId) return false // a private post
  return NOTIFY_ADMNIN_LEVELS.includes(adminLevel) || !!roomsIdsAdminOf?.includes(roomId)
}
