import { useAskBeforeClosing, useCloseEnclosingModal } from 'kits/editor/modals/EnclosingModal'
import { Prompt } from 'kits/router/LeaveGate'
import { keepUnsavedWork } from 'kits/session-native/unsavedWork'
import { useText } from 'kits/settings-theme/failureText'
import { useEffect } from 'react'
import { waitingFiles } from './waitingFiles'

const always = () => true
const askFirst = (event: Event) => event.preventDefault()

/** Asks before files are left that wait in a dialog for its button: a photo that was just taken may exist nowhere else. */
export function WaitingFilesGuard({ count }: { count: number }) {
  // the words of forms, which may stand below the dialog: the same question is asked once
  const message = useText('unsaved_changes_label', 'You have unsaved changes. Do you want to leave?')
  useAskBeforeClosing({ message, when: always })
  useEffect(() => {
    waitingFiles.set({ count })
    return () => waitingFiles.set({ count: 0 })
  }, [count])
  useEffect(() => {
    window.addEventListener('beforeunload', askFirst)
    const endWork = keepUnsavedWork({ pack: () => ({ name: 'files' }) }) // they can't go along when the session ends
    return () => {
      window.removeEventListener('beforeunload', askFirst)
      endWork()
    }
  }, [])
  return <Prompt message={message} onLeft={useCloseEnclosingModal()} />
}
