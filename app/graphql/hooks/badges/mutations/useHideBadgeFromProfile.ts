import type { ShowHideBadgeInput } from '~/graphql/gql/generated'
import { HIDE_BADGE_FROM_PROFILE } from '~/graphql/gql/src/badges/mutation/hideBadgeFromProfile'
import { sendChange } from '~/graphql/polyfill/useChange'
import { readHolderAgain } from '../readAgain'
import { useAwardChange } from './useAwardChange'

export function useHideBadgeFromProfile({ badgeId, userId }: ShowHideBadgeInput) {
  const [hideBadgeFromProfile, state] = useAwardChange({
    award: { badgeId, userId },
    change: { showInProfile: false },
    send: (client) =>
      sendChange(client, HIDE_BADGE_FROM_PROFILE, { input: { badgeId, userId } }).finally(() =>
        readHolderAgain(client, userId),
      ),
  })
  return { hideBadgeFromProfile, ...state }
}
