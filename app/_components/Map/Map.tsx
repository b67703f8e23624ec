import { useLatest } from 'kits/react-tools/useLatest'
import { useStore } from 'kits/react-tools/useStore'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { useEffect, useRef, useState } from 'react'
import { Translate } from '~/_translate/Translate'
import { loadMapService, type MapService, mapRefusal } from './loadMapService'

const Box = styled('div')(({ theme }) => ({
  position: 'relative',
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

export interface MapApi {
  map: google.maps.Map
  maps: MapService
}
interface MapProps {
  defaultCenter: google.maps.LatLngLiteral
  /** Gets the map once the service has loaded. */
  onApiLoaded?: (api: MapApi) => void
}

/** A map of the world, or the words that there is none. */
// biome-ignore lint/suspicious/noShadowRestrictedNames: no other one is used here
export function Map({ defaultCenter, onApiLoaded = () => {} }: MapProps) {
  const box = useRef<HTMLDivElement>(null)
  const given = useLatest({ defaultCenter, onApiLoaded })
  const [isMissing, setIsMissing] = useState(false)
  const isRefused = useStore(mapRefusal, (refusal) => refusal.isRefused)
  useEffect(() => {
    let isOver = false
    loadMapService().then(
      (maps) => {
        if (isOver) return
        const map = new maps.Map(box.current!, { center: given.current.defaultCenter, zoom: 2 })
        given.current.onApiLoaded({ map, maps })
      },
      () => !isOver && setIsMissing(true),
    )
    return () => {
      isOver = true
    }
  }, [given])
  if (isMissing || isRefused)
    return (
      <Box>
        <T6>
          <Translate id="map_unavailable" />
        </T6>
      </Box>
    )
  return <Box ref={box} />
}
