import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { useRoom } from '~/graphql/hooks/rooms/query/useRoom'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { mayEdit } from './mayEdit'
import { useAdminOnlyEditPermission } from './useAdminOnlyEditPermission'

/** Whether the member may edit the post around. Turns true when all has arrived that speaks for it. */
export function useIsAllowedToEdit(): boolean {
  const { data: member } = useUser()
  const { adminOnlyACL, loading } = useAdminOnlyEditPermission()
  const post = usePostContextState(({ saved }) => saved && { user: saved.user, room: saved.room })
  const isKnown = !!member && !!post && !loading
  const isDecided = isKnown && (adminOnlyACL ?? mayEdit({ member, post }))
  // only a wiki makes a difference then
  const isUpToRoom = isKnown && adminOnlyACL === undefined && !isDecided
  const { data: room } = useRoom({ roomId: (isUpToRoom && post.room?.id) || Number.NaN })
  return isDecided || (isUpToRoom && mayEdit({ member, post, room }))
}
