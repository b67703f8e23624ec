import { useIsDue } from 'kits/react-tools/useIsDue'
import { useHistory } from './AppRouter'

/** False while the loader of a screen answers the tap on a link to it. A step back finds the screen as it was. */
export const useIsScreenDue = () => useIsDue(useHistory().lastAction !== 'POP')
