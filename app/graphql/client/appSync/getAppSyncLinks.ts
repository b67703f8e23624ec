import { ApolloLink } from '@apollo/client'
import { SetContextLink } from '@apollo/client/link/context'
import { BaseHttpLink } from '@apollo/client/link/http'
import { isSubscriptionOperation } from '@apollo/client/utilities'
import { getSessionHeaders } from 'kits/session-native/sessionHeaders'
import type { AppSettings } from 'kits/settings-theme/settings/types'
import { fetchAnswer } from '../fetchAnswer'
import { unreachableLink } from '../unreachableLink'
import { subscriptionLink } from './subscriptionLink'

/** The tenant's data behind AWS AppSync: who asks is told as on the own server, and the key lets the client in. */
export function getAppSyncLinks({ appSettings }: { appSettings: AppSettings }): [ApolloLink, ApolloLink] {
  const uri = appSettings.graphql_settings?.appSyncUri ?? ''
  const apiKey = appSettings.graphql_settings?.appSyncApiKey ?? ''
  const headerLink = new SetContextLink(({ headers }) => ({
    headers: { ...headers, ...getSessionHeaders(), 'x-api-key': apiKey },
  }))
  const transportLink = URL.canParse(uri)
    ? ApolloLink.split(
        ({ query }) => isSubscriptionOperation(query),
        subscriptionLink(uri, apiKey),
        new BaseHttpLink({ uri, fetch: fetchAnswer }),
      )
    : unreachableLink
  return [headerLink, transportLink]
}
