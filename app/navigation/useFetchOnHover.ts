import { type SyntheticEvent, useRef } from 'react'
import { fetchScreen } from './screens'

/** How long the pointer has to rest on a link, in ms. */
const REST = 80

/** Fetches the code of a screen when the pointer or the focus rests on a link to it. For an element around the links. */
export function useFetchOnHover() {
  const timer = useRef(0)
  const rest = ({ target }: SyntheticEvent) => {
    clearTimeout(timer.current)
    const link = (target as Element).closest<HTMLAnchorElement>('a[href]')
    if (link?.origin === location.origin) timer.current = window.setTimeout(() => fetchScreen(link.pathname), REST)
  }
  return { onPointerOver: rest, onFocus: rest }
}
