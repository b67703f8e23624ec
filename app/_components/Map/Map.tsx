import { Loader } from 'kits/loaders/loaderIndex'
import { useLatest } from 'kits/react-tools/useLatest'
import { useStore } from 'kits/react-tools/useStore'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { useEffect, useRef, useState } from 'react'
import { Translate } from '~/_translate/Translate'
import { loadMapService, type MapService, mapRefusal } from './loadMapService'

const Box = styled('div')(({ theme }) => ({
  position: 'relative',
  isolation: 'isolate', // the loader lies over the map, and over nothing around
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  overflow: 'hidden',
  width: '100%',
  height: 300,
  borderRadius: '0.375rem',
  background: theme.color.neutral[50],
  color: theme.color.neutral[600],
}))
/** Belongs to the service, which fills it with elements of its own. */
const Place = styled('div')({ position: 'absolute', inset: 0 })

export interface MapApi {
  map: google.maps.Map
  maps: MapService
}
interface MapProps {
  defaultCenter: google.maps.LatLngLiteral
  /** Gets the map once the service has loaded. */
  onApiLoaded: (api: MapApi) => void
}

/** A map of the world, or the words that there is none. */
// biome-ignore lint/suspicious/noShadowRestrictedNames: no other one is used here
export function Map({ defaultCenter, onApiLoaded }: MapProps) {
  const place = useRef<HTMLDivElement>(null)
  const given = useLatest({ defaultCenter, onApiLoaded })
  const [state, setState] = useState<'loading' | 'shown' | 'missing'>('loading')
  const isRefused = useStore(mapRefusal, (refusal) => refusal.isRefused)
  useEffect(() => {
    let isOver = false
    loadMapService().then(
      (maps) => {
        if (isOver || !place.current) return
        const map = new maps.Map(place.current, { center: given.current.defaultCenter, zoom: 2 })
        setState('shown')
        given.current.onApiLoaded({ map, maps })
      },
      () => !isOver && setState('missing'),
    )
    return () => {
      isOver = true
    }
  }, [given])
  const isMissing = isRefused || state === 'missing'
  return (
    <Box>
      {state === 'loading' && !isMissing && <Loader />}
      {isMissing ? (
        <T6>
          <Translate id="map_unavailable" defaultText="The map can’t be shown" />
        </T6>
      ) : (
        <Place ref={place} />
      )}
    </Box>
  )
}
