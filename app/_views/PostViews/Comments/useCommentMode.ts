import { ModeTypes } from './createDesk'
import { useGlobalCommentContext } from './GlobalCommentContext'

/** What the member does with a comment at the moment. */
export const useCommentMode = (commentId: number): ModeTypes =>
  useGlobalCommentContext(({ activeCommentId, globalMode }) =>
    activeCommentId === commentId ? globalMode : ModeTypes.view,
  )
