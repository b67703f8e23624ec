import { useStore } from 'kits/react-tools/useStore'
import { chatUploads } from '~/graphql/hooks/chat/chatUploads'
import { UnsavedWorkGuard } from '~/navigation/RouteLeavingGuard'
import { routes } from '~/navigation/routes'

/** Asks before a file on its way to a chat gets lost with the page or the session. On other screens it goes on. */
export function ChatUploadsGuard() {
  const isSending = useStore(chatUploads, ({ files }) => files.length > 0)
  return (
    isSending && (
      <UnsavedWorkGuard question="file_on_its_way" when={(next) => !next || next.pathname === routes.logout} />
    )
  )
}
