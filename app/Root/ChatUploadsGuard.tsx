import { useStore } from 'kits/react-tools/useStore'
import { chatUploads } from '~/graphql/hooks/chat/chatUploads'
import { UnsavedWorkGuard } from '~/navigation/RouteLeavingGuard'
import { routes } from '~/navigation/routes'

const question = {
  id: 'file_on_its_way',
  defaultText: 'A file is still on its way to a chat, and would not arrive. Do you want to leave?',
}

/** Asks before a file on its way to a chat gets lost with the page or the session. On other screens it goes on. */
export function ChatUploadsGuard() {
  const isSending = useStore(chatUploads, ({ files }) => files.length > 0)
  return isSending && <UnsavedWorkGuard question={question} when={(next) => !next || next.pathname === routes.logout} />
}
