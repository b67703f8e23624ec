import { faTrash } from '@fortawesome/free-solid-svg-icons/faTrash'
import { useAction } from 'kits/toasts/toastIndex'
import { useRemoveBadgeFromUser } from '~/graphql/hooks/badges'
import { BadgeButton } from './BadgeButton'

export function RemoveBadgeButton(award: { badgeId: number; userId: number }) {
  const { removeBadgeFromUser } = useRemoveBadgeFromUser(award)
  const { run } = useAction({ failure: 'toast' })
  return (
    <BadgeButton
      icon={faTrash}
      label={{ id: 'badge_take_back', defaultText: 'Take badge back' }}
      onClick={() => run(removeBadgeFromUser)}
    />
  )
}
