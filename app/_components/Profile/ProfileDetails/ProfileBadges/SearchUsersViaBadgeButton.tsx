/*
 * Leads from a badge to a search for its holders, within the profile form named in the app's
 * settings.
 */
import { faMagnifyingGlass } from '@fortawesome/free-solid-svg-icons/faMagnifyingGlass'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useNavigate } from 'react-router'
import { useMakeWayForRoute } from '~/_components/Modals/useMakeWayForRoute'
import { BadgeButton } from './BadgeButton'

/** Leads to all who hold the badge. */
export function SearchUsersViaBadgeButton({ badgeId }: { badgeId: number }) {
  // With form 3 and badge 7 the press goes to `/search?form_id_i=3&badgeId=7`.
  const { profile_form_id: formId } = useAppSettings()
  const navigate = useNavigate()
  useMakeWayForRoute()
  return (
    <BadgeButton
      icon={faMagnifyingGlass}
      label={{ id: 'badge_find_holders', defaultText: 'Who has this badge?' }}
      onClick={() => void navigate(`/search?form_id_i=${formId}&badgeId=${badgeId}`)}
    />
  )
}
