import { useCallback } from 'react'
import { getRestClient } from '~/_helpers/getRestClient'

/** Tells the server that the member has opened a menu link's page. */
export function useTrackPluginView({ linkId }: { linkId: number }) {
  const trackPluginView = useCallback(() => getRestClient().put<void>(`/pluginlink/${linkId}/track.json`), [linkId])
  return { trackPluginView }
}
