import { useHistory } from 'kits/router/AppRouter'
import { useLayoutEffect, useMemo, useRef } from 'react'
import { useLocation } from 'react-router'

interface SearchParam {
  key: string
  value?: string | number | null
}

/** Lists keep their filters in the location's query. What is changed by one call makes one entry in the history. */
export function useUpdateSearchParams() {
  const history = useHistory()
  const { pathname } = useLocation()
  const pathWhenGone = useRef<string>(undefined)
  useLayoutEffect(() => {
    pathWhenGone.current = undefined
    return () => {
      pathWhenGone.current = pathname
    }
  }, [pathname])

  return useMemo(() => {
    const change = (isKept: (key: string) => boolean, changes: SearchParam[] = []) => {
      const { pathname, search } = history.location
      // A search box may report its last text while its screen goes: the next screen must not get that filter.
      if (pathWhenGone.current !== undefined && pathWhenGone.current !== pathname) return
      const before = new URLSearchParams(search)
      const params = new URLSearchParams([...before].filter(([key]) => isKept(key)))
      for (const { key, value } of changes) {
        if (!value || value === '0') params.delete(key)
        else params.set(key, `${value}`)
      }
      if (`${params}` !== `${before}`) history.push({ search: `?${params}` })
    }
    return {
      update: (...changes: SearchParam[]) => change(() => true, changes),
      clear: (keysToKeep: string[] = []) => change((key) => keysToKeep.includes(key)),
      /** Makes a query of these alone. */
      set: (...all: SearchParam[]) => change(() => false, all),
    }
  }, [history])
}
