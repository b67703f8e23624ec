import { createStore } from 'kits/react-tools/createStore'
import { PhraseError } from '~/_translate/PhraseError'
import { mapService } from '~/config/mapService'

export type MapService = typeof google.maps

/** The service tells only this function of the page that it refuses the key, perhaps long after it has loaded. */
export const mapRefusal = createStore({ isRefused: false })
const hearOfRefusal = () => {
  Object.assign(window, { gm_authFailure: () => mapRefusal.set({ isRefused: true }) })
}

export const isMissing = () => new PhraseError('map_unavailable', 'The map can’t be shown')

let isPrepared = false

export async function loadMapService(): Promise<MapService> {
  const { key } = mapService
  if (!key && __WORKBENCH__) return (await import('./mapStandIn')).mapStandIn
  if (!key) throw isMissing()
  const { setOptions, importLibrary } = await import('@googlemaps/js-api-loader')
  if (!isPrepared) {
    hearOfRefusal()
    setOptions({ key, v: 'quarterly' })
    isPrepared = true
  }
  await importLibrary('maps')
  return google.maps // not all that is needed belongs to that library
}
