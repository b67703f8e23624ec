import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useEffect, useRef, useState } from 'react'
import { getClient } from '~/graphql/client/getClient'
import { useResubscribeContext } from './ResubscribeContext'

/** How long the new links may take to settle before the member is told. */
const RESUBSCRIBE_AFTER = 2000

type ClientBundle = Awaited<ReturnType<typeof getClient>>

/** Keeps the GraphQL client in step with the tenant's settings; no client until the first build has finished. */
export function useClient() {
  const appSettings = useAppSettings()
  const setResubscribe = useResubscribeContext()?.setResubscribe
  const [bundle, setBundle] = useState<ClientBundle>()
  const [error, setError] = useState<Error>()
  const builtFor = useRef<{ appName: string; useAppSync: boolean }>(undefined)

  useEffect(() => {
    const last = builtFor.current
    const next = {
      appName: appSettings.app_name,
      useAppSync: Boolean(appSettings.graphql_settings?.useAppSync),
    }
    builtFor.current = next
    const fail = (failure: Error) => {
      builtFor.current = undefined // the next settings try again
      setError(failure)
    }
    if (!last || last.appName !== next.appName)
      getClient({ appSettings }).then((built) => {
        setError(undefined)
        setBundle(built)
      }, fail)
    if (last && last.useAppSync !== next.useAppSync)
      getClient({ appSettings, updateLinksOnly: true }).then(
        () => setTimeout(() => setResubscribe?.(), RESUBSCRIBE_AFTER),
        fail,
      )
  }, [appSettings, setResubscribe])

  return { client: bundle?.client, persistor: bundle?.persistor, error }
}
