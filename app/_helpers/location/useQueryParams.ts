import { useMemo } from 'react'
import { useLocation } from 'react-router'
import { parseQuery } from './parseQuery'

/** The query of the current location; the record stays the same one until the query changes. */
export function useQueryParams() {
  const { search } = useLocation()
  return useMemo(() => parseQuery(search), [search])
}
