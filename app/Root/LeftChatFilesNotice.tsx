import type { ApolloClient } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { groupBy } from 'es-toolkit'
import { peek, takeBack } from 'kits/session-native/luggage'
import { styled } from 'kits/settings-theme/themeIndex'
import { Toast, useSnackbar } from 'kits/toasts/toastIndex'
import { useEffect } from 'react'
import { FilesLeftOut } from '~/_components/FilesLeftOut/FilesLeftOut'
import { inDoubt } from '~/graphql/client/failurePhrase'
import { type ChatUpload, LEFT_CHAT_FILES } from '~/graphql/hooks/chat/chatUploads'
import { findArrivedFiles } from '~/graphql/hooks/chat/findArrivedFiles'

/** Of many photos it would cover a phone's chat, and have its button out of the window. */
const Names = styled('div')({ maxHeight: '8rem', overflowY: 'auto' })

/**
 * The last thing that the server did in the old session may have been to take a file. A chat that is gone has none. Where
 * that stays in doubt, it rejects.
 */
async function findMissing(client: ApolloClient) {
  const files = peek<ChatUpload[]>(LEFT_CHAT_FILES) ?? []
  const chats = Object.values(groupBy(files, ({ roomId }) => roomId))
  const missing = chats.map(async (files) => {
    const found = await findArrivedFiles(client, files[0]!.roomId, files).catch((failure) => {
      if (failure === inDoubt) throw failure
      return new Set()
    })
    return files.filter(({ uuid }) => !found.has(uuid))
  })
  return (await Promise.all(missing)).flat()
}

/** Stays until the member closes it, also when the page is loaded anew. */
export default function LeftChatFilesNotice() {
  const client = useApolloClient()
  const { enqueueSnackbar, closeSnackbar } = useSnackbar()
  useEffect(() => {
    let isGone = false
    const forget = () => void takeBack(LEFT_CHAT_FILES)
    const tell = (files: ChatUpload[]) => {
      if (isGone) return
      if (!files.length) return forget()
      const text = (
        // the keyboard scrolls what has the focus
        <Names tabIndex={0}>
          <FilesLeftOut names={files.map(({ name }) => name)} />
        </Names>
      )
      enqueueSnackbar('left chat files', {
        key: LEFT_CHAT_FILES,
        persist: true,
        holdsWork: true,
        isBelowHead: true,
        content: (id) => <Toast id={id} text={text} onClose={forget} />,
      })
    }
    findMissing(client).then(tell, () => {}) // the next start of the page looks again
    return () => {
      isGone = true
      closeSnackbar(LEFT_CHAT_FILES)
    }
  }, [client, enqueueSnackbar, closeSnackbar])
  return null
}
