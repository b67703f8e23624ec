import { createContext, useContext } from 'react'

interface PostContextState {
  /** The post as the server returned it last. */
  saved: { id: number; room: { id: number } } | null
}

export const PostContext = createContext<PostContextState>({ saved: null })

/** The post that everything below belongs to. */
export const usePostContextState = () => useContext(PostContext)
