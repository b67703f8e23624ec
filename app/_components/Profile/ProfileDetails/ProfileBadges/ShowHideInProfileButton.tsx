/*
 * Switches whether a badge stands on the member's picture, with one button whose icon, label and
 * action follow `showInProfile`. It keeps no state: a press starts the mutation, and the new look
 * arrives through the prop.
 */
import { faEye } from '@fortawesome/free-solid-svg-icons/faEye'
import { faEyeSlash } from '@fortawesome/free-solid-svg-icons/faEyeSlash'
import { useFailureToast } from 'kits/toasts/toastIndex'
import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { useHideBadgeFromProfile, useShowBadgeInProfile } from '~/graphql/hooks/badges'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { BadgeButton } from './BadgeButton'

interface ShowHideInProfileButtonProps {
  showInProfile: boolean
  badgeId: number
  userId: number
}

/** Whether the badge stands on the member's picture; for the member and administrators. */
export function ShowHideInProfileButton({ showInProfile, badgeId, userId }: ShowHideInProfileButtonProps) {
  const { data: viewer } = useUser()
  const { isAppAdmin } = useGetMyUserAdminLevel()
  const { showBadgeInProfile } = useShowBadgeInProfile({ badgeId, userId })
  const { hideBadgeFromProfile } = useHideBadgeFromProfile({ badgeId, userId })
  const { attempt } = useFailureToast(`badge-${badgeId}`)
  // Until the viewer is loaded, `viewer?.id` is undefined and equals no member's id, so the button
  // stays away unless `isAppAdmin` is already true.
  if (viewer?.id !== userId && !isAppAdmin) return null
  // Does the opposite of the present state: the open eye marks a badge that is shown, and pressing
  // it hides the badge.
  const toggle = () => attempt(showInProfile ? hideBadgeFromProfile : showBadgeInProfile)
  return showInProfile ? (
    <BadgeButton icon={faEye} label={{ id: 'badge_hide', defaultText: 'Don’t show on the picture' }} onClick={toggle} />
  ) : (
    <BadgeButton icon={faEyeSlash} label={{ id: 'badge_show', defaultText: 'Show on the picture' }} onClick={toggle} />
  )
}
