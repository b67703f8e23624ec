import { CombinedGraphQLErrors } from '@apollo/client'
import { ErrorLink } from '@apollo/client/link/error'
import type { GraphQLFormattedError } from 'graphql'
import { isSessionDead, leaveDeadSession } from 'kits/session-native/deadSession'
import { getSessionKey } from 'kits/session-native/keyStore'
import { reloadApp, restartAt } from 'kits/session-native/reload'
import { getSessionHeaders, type SessionHeaders } from 'kits/session-native/sessionHeaders'
import { getStay } from 'kits/session-native/stay'
import { errorsOf } from './errorsOf'

export const isDeadSession = (errors: readonly GraphQLFormattedError[]) =>
  errors.some(({ extensions }) => extensions?.code === 'UNAUTHENTICATED')

/** Another tab may have signed in since this one began: its session counts now and must not be signed out. */
function answerDeadSession(sentHeaders?: SessionHeaders) {
  // The sign-out under way ends by itself; begun anew, it would not know of the member's sign-in provider any more.
  if (window.location.pathname === '/logout') return
  const deadKey = getSessionHeaders()['x-vexlo-session-key']
  // A late answer to somebody who has signed out of this tab meanwhile.
  if (sentHeaders && sentHeaders['x-vexlo-session-key'] !== deadKey) return
  // Who has signed out on this page may leave a question behind. Somebody else is typing their password by now.
  if (!deadKey && getStay().state === 'over') return
  leaveDeadSession(() => {
    // now, since members who stay may leave much later
    const storedKey = getSessionKey()
    if (!deadKey || deadKey === storedKey) restartAt('/logout?ended')
    else if (storedKey) reloadApp()
    else restartAt('/') // Another tab has signed out. To do so here, too, could end the session that begins there next.
  })
}

/** Reports failures and signs out a dead session. Only messages are logged: answers and headers hold members' data. */
export const errorLink = new ErrorLink(({ error, operation }) => {
  const errors = errorsOf(error)
  for (const { message, locations, path } of errors)
    console.error(`[GraphQL error]: Message: ${message}, Location: ${JSON.stringify(locations)}, Path: ${path}`)
  // What a page without a session doesn't even send is no failure of the network.
  if (!CombinedGraphQLErrors.is(error) && !isSessionDead()) console.error('[Network error]:', error.message)
  // Last, or the page may be gone before it has said why.
  if (isDeadSession(errors)) answerDeadSession(operation.getContext().headers)
})
