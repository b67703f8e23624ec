import { useLocation } from 'react-router'
import { routes } from '~/navigation/routes'

/**
 * Where a member begins as whom somebody else goes on; without a place, on the same screen. In the members' administration
 * most would begin with a refusal.
 */
export const useStartAsOther = () =>
  useLocation().pathname.startsWith(routes.memberManagement) ? routes.home : undefined
