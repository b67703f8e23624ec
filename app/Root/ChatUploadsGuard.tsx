import { uniqBy } from 'es-toolkit'
import { useStore } from 'kits/react-tools/useStore'
import { type Parcel, peek } from 'kits/session-native/luggage'
import { type ChatUpload, chatUploads, LEFT_CHAT_FILES } from '~/graphql/hooks/chat/chatUploads'
import { UnsavedWorkGuard } from '~/navigation/RouteLeavingGuard'
import { routes } from '~/navigation/routes'

const question = {
  id: 'file_on_its_way',
  defaultText: 'A file is still on its way to a chat, and would not arrive. Do you want to leave?',
}

/** What is told of the files after the next sign-in, beside those of an earlier one that the member hasn't read of yet. */
function packNames(): Parcel {
  const { files } = chatUploads.get()
  const before = peek<ChatUpload[]>(LEFT_CHAT_FILES) ?? []
  return {
    name: LEFT_CHAT_FILES,
    content: uniqBy([...before, ...files], ({ uuid }) => uuid),
    screen: `/rooms/${files.at(-1)?.roomId}/chat`,
  }
}

/**
 * Asks before a file on its way to a chat gets lost with the page or by a sign-out. On other screens it goes on, and when the
 * session ends by itself, `LeftChatFiles` names it later on.
 */
export function ChatUploadsGuard() {
  const isSending = useStore(chatUploads, ({ files }) => files.length > 0)
  return (
    isSending && (
      <UnsavedWorkGuard
        question={question}
        when={(next) => !next || next.pathname === routes.logout}
        pack={packNames}
        returnsUnasked
      />
    )
  )
}
