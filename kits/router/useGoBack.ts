import { useLocation, useNavigate } from 'react-router'
import { entryIndex } from './LeaveGate'

/** To the client's screen before, or to the given one where another site, a link or a bookmark has led here. */
export function useGoBack(otherwise: string) {
  const navigate = useNavigate()
  const { key } = useLocation()
  return () => {
    const index = entryIndex()
    // in memory only the first entry has this key
    const hasScreenBefore = Number.isNaN(index) ? key !== 'default' : index > 0
    void (hasScreenBefore ? navigate(-1) : navigate(otherwise, { replace: true }))
  }
}
