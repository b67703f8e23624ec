import { useHistory } from 'kits/router/AppRouter'
import { useState } from 'react'

const readOnce = ({ search, hash }: { search: string; hash: string }): Record<string, string> => {
  const pieces = new URLSearchParams(search).toString().split('&').filter(Boolean)
  return Object.fromEntries(
    pieces.map((piece) => {
      const [key = '', value = ''] = piece.split('=')
      // A search for a hashtag that was typed into the address ends up as its fragment.
      return [key, key === 'q' && !value ? hash : value]
    }),
  )
}

/** The query as the element found it when it first asked; the values are left encoded. */
export function useHistorySearchParams() {
  const { location } = useHistory()
  const [search] = useState(() => readOnce(location))
  return { search, searchString: location.search }
}
