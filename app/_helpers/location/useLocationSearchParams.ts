import { useMemo } from 'react'
import { useLocation } from 'react-router'
import { parseQuery } from './parseQuery'

/** The query of the current location, decoded and as text. */
export function useLocationSearchParams() {
  const location = useLocation()
  return useMemo(() => ({ search: parseQuery(location.search), searchString: location.search }), [location])
}
