import { useState } from 'react'
import { getRestClient } from '~/_helpers/getRestClient'
import { CONFIG } from '~/config/config'
import type { AppSite } from '~/graphql/hooks/session/SessionResult'
import { askForHelp, useSessionRequest } from '~/graphql/hooks/session/useSessionRequest'
import { withoutNulls } from '~/graphql/polyfill/withoutNulls'

const DEFAULT_ERROR = askForHelp('app_not_found', 'There was an issue finding your App.')
const address = `${CONFIG.loginPluginUrl}/login_router.json?extension_find_apps=1&input=`

/** Asks which tenants know a member. */
export function useFindMyApp() {
  const [data, setData] = useState<AppSite[] | null>(null)
  const [failure, setFailure] = useState<Error | null>(null)
  const { run, loading } = useSessionRequest(async ({ username }: { username: string }) => {
    setFailure(null)
    const request = getRestClient().get<{ sites?: (Partial<AppSite> | null)[] }>(address + encodeURIComponent(username))
    request.catch(setFailure)
    const foundDomains = withoutNulls((await request).sites).map((site, id) => ({ id, ...site }) as AppSite)
    setData(foundDomains)
    return { success: true, foundDomains }
  }, DEFAULT_ERROR)
  // What went wrong shows on the screen; the result asks the visitor to turn to us.
  return { findMyApp: run, loading, error: failure, data }
}
