import { worker } from './worker'

export interface Bodies {
  cachedBody: unknown
  fetchedBody: unknown
}

const appSettingsOf = (body: unknown) => (body as { app_settings?: unknown }).app_settings

/** Tells the page when the tenant's settings are no longer those it was answered with. */
export async function hasAppSettingsChanged({ cachedBody, fetchedBody }: Bodies): Promise<void> {
  if (!cachedBody || !fetchedBody) return
  const appSettings = appSettingsOf(fetchedBody)
  if (JSON.stringify(appSettingsOf(cachedBody)) === JSON.stringify(appSettings)) return
  const [page] = await worker().clients.matchAll({ type: 'window', includeUncontrolled: true })
  page?.postMessage({ type: 'APP_SETTINGS_CHANGED', appSettings })
}
