import { getKeptSession } from '../mutations/sessionChange'

/** True while the client acts as another member. Changes only with a reload. */
export const useIsLoggedInAs = () => getKeptSession()
