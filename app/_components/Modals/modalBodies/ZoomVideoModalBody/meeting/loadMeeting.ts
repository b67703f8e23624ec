import { config } from '../config'
import type { Meeting } from './Meeting'

/**
 * Development and tests can't reach the service: there a meeting is played over the sample tenant. Either code is fetched
 * with the first call, and the production build has only that of the service.
 */
export async function loadMeeting(): Promise<Meeting> {
  if (__WORKBENCH__) return (await import('./createRehearsal')).createRehearsal()
  const [{ createServiceMeeting }, { default: sdk }] = await Promise.all([
    import('./createServiceMeeting'),
    import('@zoom/videosdk'),
  ])
  return createServiceMeeting(sdk, { webEndpoint: config.webEndpoint, enforceMultipleVideos: !crossOriginIsolated })
}
