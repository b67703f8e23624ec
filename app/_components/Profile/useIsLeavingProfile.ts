import { useCloseEnclosingModal } from 'kits/editor/modals/modalIndex'
import { type Location, useLocation } from 'react-router'

/** Whether a way out leaves the profile, with all that isn't saved in it. Its other tabs only hide that. */
export function useIsLeavingProfile() {
  const { pathname } = useLocation()
  const isInDialog = !!useCloseEnclosingModal() // every link closes it
  return (next?: Location) => isInDialog || next?.pathname !== pathname
}
