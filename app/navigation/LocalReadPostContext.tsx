import { createContext, type ReactNode, useCallback, useContext, useMemo, useState } from 'react'

type PostId = number | string

interface LocalReadPosts {
  isPostRead: (id: PostId) => boolean
  addReadPostId: (id: PostId) => void
}
const Context = createContext<LocalReadPosts | null>(null)

/** Knows the posts opened since the client started: lists show them as read before the server says so. */
export function LocalReadPostContextProvider({ children }: { children: ReactNode }) {
  const [postIds, setPostIds] = useState<string[]>([])
  const addReadPostId = useCallback(
    (id: PostId) => setPostIds((held) => (held.includes(String(id)) ? held : [...held, String(id)])),
    [],
  )
  const value = useMemo(
    () => ({ isPostRead: (id: PostId) => postIds.includes(String(id)), addReadPostId }),
    [postIds, addReadPostId],
  )
  return <Context value={value}>{children}</Context>
}

/** Null outside the signed-in frame. */
export const useLocalReadPostContext = () => useContext(Context)
