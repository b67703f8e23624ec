import { usePassedFocus } from 'kits/react-tools/usePassedFocus'
import { useScrollContext } from '~/_components/ScrollAdjustableTabHeader'

/** For a button that goes once it has done its work: the focus stays with the list. */
export const useFocusPassedToList = () => usePassedFocus(useScrollContext().panel)
