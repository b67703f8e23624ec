import { expectParcel, peek, takeBack } from 'kits/session-native/luggage'
import { useEffect, useEffectEvent } from 'react'
import { useLocation } from 'react-router'
import { usePostContextState, usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { editOf, type UnsentPost } from '~/_components/Post/PostContext/unsentPost'
import { useStartEdit } from './useStartEdit'

/** Opens the edit again that the member was at when the session ended, or one that has begun as a draft. */
export function UnfinishedEdit() {
  const post = usePostContextStore()
  const postId = usePostContextState(({ saved }) => (saved?.cached ? undefined : saved?.id))
  const { startEdit } = useStartEdit()
  const goOn = useEffectEvent(async (name: string) => {
    if (!peek(name)) return
    await startEdit()
    const { mode, takeUp } = post.get()
    const unsent = mode === ModeTypes.edit && takeBack<UnsentPost>(name)
    if (unsent) takeUp(unsent)
  })
  const { key } = useLocation() // they may be led to a post that is open already
  // biome-ignore lint/correctness/useExhaustiveDependencies: it looks again with each way here
  useEffect(() => {
    if (!postId) return
    void goOn(editOf(postId))
    return expectParcel(editOf(postId))
  }, [postId, key])
  return null
}
