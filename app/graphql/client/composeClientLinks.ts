/*
 * Builds the chain that an operation passes on its way out, and its answer on the way back in the
 * opposite order. The transport comes last: AppSync's links where the settings ask for them,
 * otherwise the websocket or HTTP, chosen for each operation.
 */
import { ApolloLink } from '@apollo/client'
import { SetContextLink } from '@apollo/client/link/context'
import { BaseHttpLink } from '@apollo/client/link/http'
import { isSubscriptionOperation } from '@apollo/client/utilities'
import { getSessionHeaders } from 'kits/session-native/sessionHeaders'
import { getAppSyncLinks } from './appSync/getAppSyncLinks'
import { aheadLink } from './askAhead'
import { completionLink } from './completionLink'
import { errorLink } from './errorLink'
import { fetchAnswer } from './fetchAnswer'
import { freshRecordLink } from './freshRecordLink'
import { getWSLink, type LinkOptions } from './getWSLink'
import { keepSubscriptions } from './keepSubscriptions'
import { oddEntriesLink } from './oddEntriesLink'
import { restLink } from './rest/restLink'
import { secondTryLink } from './secondTryLink'
import { unreachableLink } from './unreachableLink'
import { wholeAnswerLink } from './wholeAnswerLink'

/**
 * Runs for each operation over HTTP, so the headers are those of the session at that moment, and
 * win over others of the same name. `errorLink` finds them in the context and can tell an answer
 * to an earlier session.
 */
const headerLink = new SetContextLink(({ headers }) => ({ headers: { ...headers, ...getSessionHeaders() } }))

/** Subscriptions, and the frequent small mutations that ask for it by `useWS` in their context. */
const goesOverWebsocket = (operation: ApolloLink.Operation) =>
  isSubscriptionOperation(operation.query) || Boolean(operation.getContext().useWS)

/** The way of an operation to the tenant's own server or to AppSync, as the given settings say. */
export function composeClientLinks({ appSettings, updateLinksOnly }: LinkOptions): ApolloLink {
  const { wsLink, uri } = getWSLink({ appSettings, updateLinksOnly })
  // No base is given, so a relative address doesn't parse either.
  const httpLink = URL.canParse(uri)
    ? new BaseHttpLink({ uri: ({ operationName }) => `${uri}/graphql?op=${operationName}`, fetch: fetchAnswer })
    : unreachableLink
  const transport = appSettings.graphql_settings?.useAppSync
    ? ApolloLink.from(getAppSyncLinks({ appSettings }))
    : ApolloLink.split(goesOverWebsocket, wsLink, ApolloLink.from([headerLink, httpLink]))
  // The order counts: `errorLink` stands before `restLink` and the transport, so that failures of
  // both pass it.
  return keepSubscriptions(
    ApolloLink.from([
      ...[secondTryLink, aheadLink, completionLink, freshRecordLink, wholeAnswerLink],
      ...[oddEntriesLink, errorLink, restLink, transport],
    ]),
    updateLinksOnly,
  )
}
