/*
 * Centres a map on the first point and lays the heat over it. The map hands over its API through
 * `setApi`, and only then can the effect add a layer. When `data` changes, the cleanup takes the
 * old layer off before the new one goes on.
 */
import { useEffect, useState } from 'react'
import { createHeatLayer, type HeatPoint } from './createHeatLayer'
// biome-ignore lint/suspicious/noShadowRestrictedNames: the map of the folder
import { Map, type MapApi } from './Map'

const gradient = [
  'rgba(0, 255, 255, 0)',
  'rgba(0, 255, 255, 1)',
  'rgba(0, 191, 255, 1)',
  'rgba(0, 127, 255, 1)',
  'rgba(0, 63, 255, 1)',
  'rgba(0, 0, 255, 1)',
  'rgba(0, 0, 223, 1)',
  'rgba(0, 0, 191, 1)',
  'rgba(0, 0, 159, 1)',
  'rgba(0, 0, 127, 1)',
  'rgba(63, 0, 91, 1)',
  'rgba(127, 0, 63, 1)',
  'rgba(191, 0, 31, 1)',
  'rgba(255, 0, 0, 1)',
]

/** Shows on a map where most comes from. */
export function HeatMap({ data }: { data: HeatPoint[] }) {
  const [api, setApi] = useState<MapApi>()
  useEffect(() => {
    if (!api) return
    // Weights of 4 and 10 give 5. The leading 0 keeps an empty list from giving -Infinity.
    const maxIntensity = Math.max(0, ...data.map(({ deviations }) => deviations ?? 0)) / 2
    const layer = createHeatLayer(api.maps, data, { gradient, radius: 25, opacity: 0.7, maxIntensity })
    layer.setMap(api.map)
    return () => layer.setMap(null)
  }, [api, data])
  // Only a new map reads this centre, so later data doesn't move the view.
  const [first] = data
  if (!first) return null
  return <Map defaultCenter={{ lat: first.latitude, lng: first.longitude }} onApiLoaded={setApi} />
}
