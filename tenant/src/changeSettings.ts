import type { TenantContext } from './context.ts'
import type { Data } from './data/data.ts'

/** Changes the configuration and tells every signed-in client. */
export function changeSettings({ data, events }: TenantContext, change: Partial<Data['appSettings']>) {
  Object.assign(data.appSettings, change)
  events.publish('appSettingsChanged', { appId: data.appSettings.vapp_id })
}
