import { createContext, type ReactNode, useCallback, useContext, useMemo, useState } from 'react'

type Action = () => Promise<unknown>

interface PostListRefetchButton {
  /** The reload that waits for the member's wish; nothing when none does. */
  refetchList?: Action
  /** Keeps a reload until the member asks for it; it is done with when it has succeeded. */
  setRefetchListAction: (action: Action) => void
  cancelRefetchList: () => void
}

const PostListRefetchButtonContext = createContext<PostListRefetchButton | undefined>(undefined)

/** Nothing outside of the panes that offer to refresh their lists. */
export const usePostListRefetchButtonContext = () => useContext(PostListRefetchButtonContext)

/** Shared by the lists of a pane: who reads far down a list decides when it may change. */
export function PostListRefetchButtonContextProvider({ children }: { children: ReactNode }) {
  const [refetchList, setRefetchList] = useState<Action>()
  const cancelRefetchList = useCallback(() => setRefetchList(undefined), [])
  const setRefetchListAction = useCallback((action: Action) => {
    const run = async () => {
      await action()
      setRefetchList((held) => (held === run ? undefined : held))
    }
    setRefetchList(() => run)
  }, [])
  const value = useMemo(
    () => ({ refetchList, setRefetchListAction, cancelRefetchList }),
    [refetchList, setRefetchListAction, cancelRefetchList],
  )
  return <PostListRefetchButtonContext value={value}>{children}</PostListRefetchButtonContext>
}
