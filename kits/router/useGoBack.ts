import { useLocation, useNavigate } from 'react-router'

/** To the screen before, or to the given one where a link or a bookmark has led here. */
export function useGoBack(otherwise: string) {
  const navigate = useNavigate()
  const hasScreenBefore = useLocation().key !== 'default'
  return () => void (hasScreenBefore ? navigate(-1) : navigate(otherwise))
}
