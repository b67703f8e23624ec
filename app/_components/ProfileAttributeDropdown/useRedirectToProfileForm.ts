import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { generatePath, useNavigate } from 'react-router'
import { useMakeWayForRoute } from '~/_components/Modals/useMakeWayForRoute'
import { routes } from '~/navigation/routes'

/** Leads to where the fields of profiles are made, also out of a dialog. */
export function useRedirectToProfileForm() {
  const { profile_form_id: formId } = useAppSettings()
  const navigate = useNavigate()
  useMakeWayForRoute()
  return { redirectToProfileForm: () => void navigate(generatePath(routes.editForm, { formId: `${formId}` })) }
}
