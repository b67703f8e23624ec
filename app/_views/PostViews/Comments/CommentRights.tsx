import { createContext, type ReactNode, useContext, useMemo } from 'react'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { useIsRoomAdmin } from '~/graphql/hooks/rooms/roomsHooksIndex'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { useUGCReportingPlugin } from '~/plugins/UGCReporting/useUGCReportingPlugin'
import { useIsPostGone } from './GlobalCommentContext'

interface CommentRights {
  userId?: number
  /** The member may change the comments of all. */
  isRoomAdmin: boolean
  canReport: boolean
  /** Nobody can do anything there any more. */
  isPostGone: boolean
}

const CommentRightsContext = createContext<CommentRights>({ isRoomAdmin: false, canReport: false, isPostGone: false })

/** Finds out once for a whole thread what the member may do there: 70 comments that ask make each like slow. */
export function CommentRightsProvider({ children }: { children: ReactNode }) {
  const roomId = usePostContextState(({ saved }) => saved?.room?.id)
  const isRoomAdmin = useIsRoomAdmin({ roomId })
  const userId = useUser().data?.id
  const canReport = useUGCReportingPlugin().isPluginActive
  const isPostGone = useIsPostGone()
  const rights = useMemo(
    () => ({ userId, isRoomAdmin, canReport, isPostGone }),
    [userId, isRoomAdmin, canReport, isPostGone],
  )
  return <CommentRightsContext value={rights}>{children}</CommentRightsContext>
}

export const useCommentRights = () => useContext(CommentRightsContext)
