import type { ApolloClient } from '@apollo/client'
import { settleDoubtsBy } from 'kits/session-native/doubtedSession'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { getClient } from '~/graphql/client/getClient'
import { namesGraphQLServer } from '~/graphql/client/getGraphQLUris'
import { GET_ALL_MY_UNREAD_NOTIFICATIONS } from '~/graphql/gql/src/notifications/query/getAllMyUnreadNotifications'
import { carryOver } from './carryOver'
import { useResubscribeContext } from './ResubscribeContext'

/** How long the new links may take to settle before the member is told. */
const RESUBSCRIBE_AFTER = 2000

type ClientBundle = Awaited<ReturnType<typeof getClient>>

/**
 * Keeps the GraphQL client in step with the tenant's settings; no client until the first build has finished. `onFirst` gets
 * that before anything is drawn with it.
 */
export function useClient(onFirst: (client: ApolloClient) => void) {
  const appSettings = useAppSettings()
  const setResubscribe = useResubscribeContext()?.setResubscribe
  const [bundle, setBundle] = useState<ClientBundle>()
  const [error, setError] = useState<Error>()
  const builtFor = useRef<{ appName: string; useAppSync: boolean }>(undefined)

  const replace = useEffectEvent((built: ClientBundle) => {
    if (bundle) carryOver(bundle.client, built.client)
    else onFirst(built.client)
    setBundle(built)
  })
  useEffect(() => {
    if (!bundle) return
    const { client } = bundle
    client.prioritizeCacheValues = false
    const endDoubts = settleDoubtsBy(() =>
      client.query({ query: GET_ALL_MY_UNREAD_NOTIFICATIONS, fetchPolicy: 'no-cache' }),
    )
    // The browser's developer tools hold every client, which would outlast the member's session.
    return () => {
      endDoubts()
      void client.cache.reset({ discardWatches: true })
    }
  }, [bundle])

  useEffect(() => {
    const last = builtFor.current
    // A client that works goes on until another can.
    if (last && !namesGraphQLServer(appSettings)) return
    const next = {
      appName: appSettings.app_name,
      useAppSync: Boolean(appSettings.graphql_settings?.useAppSync),
    }
    builtFor.current = next
    const fail = (failure: Error) => {
      builtFor.current = last // the next settings try again
      setError(failure)
    }
    if (!last || last.appName !== next.appName) getClient({ appSettings }).then(replace, fail)
    if (last && last.useAppSync !== next.useAppSync)
      getClient({ appSettings, updateLinksOnly: true }).then(
        () => setTimeout(() => setResubscribe?.(), RESUBSCRIBE_AFTER),
        fail,
      )
  }, [appSettings, setResubscribe])

  return { client: bundle?.client, persistor: bundle?.persistor, error }
}
