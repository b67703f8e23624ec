import type { ShowHideBadgeInput } from '~/graphql/gql/generated'
import { SHOW_BADGE_IN_PROFILE } from '~/graphql/gql/src/badges/mutation/showBadgeInProfile'
import { sendChange } from '~/graphql/polyfill/useChange'
import { readHolderAgain } from '../readAgain'
import { useAwardChange } from './useAwardChange'

export function useShowBadgeInProfile({ badgeId, userId }: ShowHideBadgeInput) {
  const [showBadgeInProfile, state] = useAwardChange({
    award: { badgeId, userId },
    change: { showInProfile: true },
    send: (client) =>
      sendChange(client, SHOW_BADGE_IN_PROFILE, { input: { badgeId, userId } }).finally(() =>
        readHolderAgain(client, userId),
      ),
  })
  return { showBadgeInProfile, ...state }
}
