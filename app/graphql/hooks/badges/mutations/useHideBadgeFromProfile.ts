import type { ShowHideBadgeInput } from '~/graphql/gql/generated'
import { HIDE_BADGE_FROM_PROFILE } from '~/graphql/gql/src/badges/mutation/hideBadgeFromProfile'
import { readHolderAgain } from '../readAgain'
import { useAwardChange } from './useAwardChange'

export function useHideBadgeFromProfile({ badgeId, userId }: ShowHideBadgeInput) {
  const [hideBadgeFromProfile, state] = useAwardChange({
    mutation: HIDE_BADGE_FROM_PROFILE,
    input: { badgeId, userId },
    change: { showInProfile: false },
    readAgain: (client) => readHolderAgain(client, userId),
  })
  return { hideBadgeFromProfile, ...state }
}
