import { useLatest } from 'kits/react-tools/useLatest'
import { useEffect } from 'react'
import { usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { UnsavedWorkGuard } from '~/navigation/RouteLeavingGuard'

interface UnsavedChaptersProps {
  /** Resolves with whether it could be done. */
  save: () => Promise<boolean>
}

/** Keeps changes from getting lost: who leaves the page is asked, and who publishes the post around saves them too. */
export function UnsavedChapters({ save }: UnsavedChaptersProps) {
  const post = usePostContextStore()
  const latest = useLatest(save)
  useEffect(() => post.get().addUnsavedChapters(() => latest.current()), [post, latest])
  return <UnsavedWorkGuard when={() => true} />
}
