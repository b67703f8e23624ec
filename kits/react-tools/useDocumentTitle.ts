import { useEffect } from 'react'

/** Names the page after what it shows, and gives it back its name when that goes. */
export function useDocumentTitle(title: string | null | undefined) {
  useEffect(() => {
    if (!title) return
    const before = document.title
    document.title = title
    return () => {
      document.title = before
    }
  }, [title])
}
