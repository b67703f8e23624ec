/*
 * Takes a badge back from a member at a press, without asking first.
 */
import { faTrash } from '@fortawesome/free-solid-svg-icons/faTrash'
import { useFailureToast } from 'kits/toasts/toastIndex'
import { useRemoveBadgeFromUser } from '~/graphql/hooks/badges'
import { BadgeButton } from './BadgeButton'

export function RemoveBadgeButton(award: { badgeId: number; userId: number }) {
  const { removeBadgeFromUser } = useRemoveBadgeFromUser(award)
  // `ShowHideInProfileButton` uses the same key, so both actions on badge 7 report their failures
  // under `badge-7`.
  const { attempt } = useFailureToast(`badge-${award.badgeId}`) // the row goes at once, and comes back when that is refused
  return (
    <BadgeButton
      icon={faTrash}
      label={{ id: 'badge_take_back', defaultText: 'Take badge back' }}
      onClick={() => attempt(removeBadgeFromUser)}
    />
  )
}
