import { useLatest } from 'kits/react-tools/useLatest'
import { createContext, type ReactNode, useContext, useEffect, useState } from 'react'

const createNavigation = () => {
  const places = new Set<() => void>()
  let isWanted = false
  return {
    /** Takes the member to where they write a comment. If it is still to come, it is led to as soon as it shows. */
    scrollIntoView() {
      // What the same press has opened, or moved, is drawn by then: the place may be another one.
      queueMicrotask(() => {
        isWanted = !places.size
        for (const lead of [...places]) lead()
      })
    },
    addPlace(lead: () => void) {
      places.add(lead)
      if (isWanted) lead()
      isWanted = false
      return () => void places.delete(lead)
    },
  }
}

const CommentsNavigationContext = createContext(createNavigation())

export function CommentsNavigationContextProvider({ children }: { children?: ReactNode }) {
  const [navigation] = useState(createNavigation)
  return <CommentsNavigationContext value={navigation}>{children}</CommentsNavigationContext>
}

export const useCommentsNavigation = () => useContext(CommentsNavigationContext)

/** For the place where a comment is written: `lead` takes the member there. */
export function useCommentPlace(lead: () => void) {
  const { addPlace } = useCommentsNavigation()
  const latest = useLatest(lead)
  useEffect(() => addPlace(() => latest.current()), [addPlace, latest])
}
