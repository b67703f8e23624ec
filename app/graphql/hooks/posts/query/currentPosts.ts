import { createStore } from 'kits/react-tools/createStore'
import { useStore } from 'kits/react-tools/useStore'
import { useEffect } from 'react'

/** By their ids. */
const currentPosts = createStore<Record<number, boolean>>({})

/** For an open post: says that it has been read since it was opened. What the cache knew of it before may be old. */
export function useTellCurrent(postId: number, isCurrent: boolean) {
  useEffect(() => {
    if (!isCurrent) return
    currentPosts.set({ [postId]: true })
    return () => currentPosts.set({ [postId]: false })
  }, [postId, isCurrent])
}

/** Whether the post is open, and the cache has it as the server does. */
export const useIsCurrent = (postId: number) => useStore(currentPosts, (posts) => !!posts[postId])
