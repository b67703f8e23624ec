import { createContext, useContext } from 'react'

interface CommentContextState {
  /** The comment as the server returned it last. */
  saved: { id: number }
}

export const CommentContext = createContext<CommentContextState | undefined>(undefined)

/** The comment that everything below belongs to; nothing outside of one. */
export const useCommentContext = () => useContext(CommentContext)
