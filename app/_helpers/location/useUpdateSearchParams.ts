import { useHistory } from 'kits/router/AppRouter'
import { useLayoutEffect, useMemo, useRef } from 'react'
import { useLocation } from 'react-router'

interface SearchParam {
  key: string
  value?: string | number | null
}

/** Lists keep their filters in the location's query; each change is an entry of its own in the history. */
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
    const change = (edit: (params: URLSearchParams) => void) => {
      const { pathname, search } = history.location
      // A search box may report its last text while its screen goes: the next screen must not get that filter.
      if (pathWhenGone.current !== undefined && pathWhenGone.current !== pathname) return
      const params = new URLSearchParams(search)
      edit(params)
      history.push({ search: `?${params}` })
    }
    return {
      update: ({ key, value }: SearchParam) =>
        change((params) => {
          if (!value || value === '0') params.delete(key)
          else params.set(key, `${value}`)
        }),
      clear: (keysToKeep: string[] = []) =>
        change((params) => {
          for (const key of [...params.keys()]) if (!keysToKeep.includes(key)) params.delete(key)
        }),
    }
  }, [history])
}
