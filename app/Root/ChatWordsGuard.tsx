import { useApolloClient } from '@apollo/client/react'
import { useTranslate } from '~/_translate/useTranslate'
import { hasUnsentMessages } from '~/graphql/hooks/chat/heldChats'
import { RouteLeavingGuard } from '~/navigation/RouteLeavingGuard'
import { routes } from '~/navigation/routes'

/** Asks before a sign-out takes along what is written in a chat, and not sent. */
export function ChatWordsGuard() {
  const client = useApolloClient()
  const question = useTranslate({
    id: 'unsent_chat_message',
    defaultText: 'A message in a chat hasn’t been sent, and would get lost. Do you want to sign out?',
  })
  const when = (next?: { pathname: string }) => next?.pathname === routes.logout && hasUnsentMessages(client)
  return <RouteLeavingGuard when={when} message={question} />
}
