import type { ShowHideBadgeInput } from '~/graphql/gql/generated'
import { SHOW_BADGE_IN_PROFILE } from '~/graphql/gql/src/badges/mutation/showBadgeInProfile'
import { readHolderAgain } from '../readAgain'
import { useAwardChange } from './useAwardChange'

export function useShowBadgeInProfile({ badgeId, userId }: ShowHideBadgeInput) {
  const [showBadgeInProfile, state] = useAwardChange({
    mutation: SHOW_BADGE_IN_PROFILE,
    input: { badgeId, userId },
    change: { showInProfile: true },
    readAgain: (client) => readHolderAgain(client, userId),
  })
  return { showBadgeInProfile, ...state }
}
