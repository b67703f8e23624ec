import { reloadIfReachable } from 'kits/session-native/reload'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { useState } from 'react'
import { usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { Translate } from '~/_translate/Translate'
import { fetchWrittenParts } from './writtenParts'

/** Lets the member edit the post around. As long as that isn't possible, it stays as it is read. */
export function useStartEdit() {
  const post = usePostContextStore()
  const { enqueueError } = useErrorSnackbar()
  const [isStarting, setIsStarting] = useState(false)

  const startEdit = async () => {
    setIsStarting(true)
    try {
      await fetchWrittenParts()
    } catch {
      enqueueError(<Translate id="edit_not_available" defaultText="The post can't be edited without a connection." />)
      return reloadIfReachable() // some browsers never ask again for code that didn't come
    } finally {
      setIsStarting(false)
    }
    const { saveChapters, setMode, setShouldScrollUp } = post.get()
    if (!(await saveChapters())) return // they would go with what is read
    setMode(ModeTypes.edit)
    setShouldScrollUp(true)
  }
  return { startEdit, isStarting }
}
