import { useScrollContext } from '~/_components/ScrollAdjustableTabHeader'
import { useProfileContext } from '../ProfileContext'

/** Turns the form back into the profile. */
export function useEndEditing() {
  const { setMode } = useProfileContext()
  const { scrollToTop } = useScrollContext()
  return () => {
    scrollToTop() // the button that was pressed goes
    setMode('view')
  }
}
