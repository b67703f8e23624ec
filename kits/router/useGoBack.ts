import { type Location, useLocation, useNavigate } from 'react-router'

/**
 * Whether the history has a screen of the client before this one, and not another site. The number of the entry tells it; in
 * memory, as in the phone shell, entries have none, but the first one has a key of its own.
 */
export function hasScreenBefore({ key }: Location) {
  const index = window.history.state?.idx
  return index === undefined ? key !== 'default' : index > 0
}

/** To the screen before, or to the given one where a link or a bookmark has led here. */
export function useGoBack(otherwise: string) {
  const navigate = useNavigate()
  const location = useLocation()
  return () => void (hasScreenBefore(location) ? navigate(-1) : navigate(otherwise))
}
