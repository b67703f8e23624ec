import { createStore } from 'kits/react-tools/createStore'
import { mapService } from '~/config/mapService'

export type MapService = typeof google.maps

/** Holds until the page is loaded anew: the service can't be asked again. */
export const mapRefusal = createStore({ isRefused: false })

let isPrepared = false

/** Fails without a key, and where the service can't be reached; then the next call tries again. */
export async function loadMapService(): Promise<MapService> {
  const { key } = mapService
  if (!key && __WORKBENCH__) return (await import('./mapStandIn')).mapStandIn
  if (!key) throw new Error('This build has no key for the map service')
  const { setOptions, importLibrary } = await import('@googlemaps/js-api-loader')
  if (!isPrepared) {
    // The service tells nobody else that it refuses the key, perhaps long after it has loaded.
    Object.assign(window, { gm_authFailure: () => mapRefusal.set({ isRefused: true }) })
    setOptions({ key, v: 'quarterly' })
    isPrepared = true
  }
  await importLibrary('maps')
  return google.maps // not all that is needed belongs to that library
}
