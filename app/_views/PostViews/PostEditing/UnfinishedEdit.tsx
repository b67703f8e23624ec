import { peek, takeBack } from 'kits/session-native/luggage'
import { useEffect, useEffectEvent } from 'react'
import { usePostContextState, usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { editOf, type UnsentPost } from '~/_components/Post/PostContext/unsentPost'
import { useStartEdit } from './useStartEdit'

/** Opens the edit again that the member was at when the session ended. */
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
  useEffect(() => {
    if (postId) void goOn(editOf(postId))
  }, [postId])
  return null
}
