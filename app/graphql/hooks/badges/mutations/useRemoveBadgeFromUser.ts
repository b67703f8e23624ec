import type { RemoveBadgeInput } from '~/graphql/gql/generated'
import { REMOVE_BADGE_FROM_USER } from '~/graphql/gql/src/badges/mutation/removeBadgeFromUser'
import { readBadgeAgain, readHolderAgain } from '../readAgain'
import { useAwardChange } from './useAwardChange'

export function useRemoveBadgeFromUser({ badgeId, userId }: RemoveBadgeInput) {
  const [removeBadgeFromUser, state] = useAwardChange({
    mutation: REMOVE_BADGE_FROM_USER,
    input: { badgeId, userId },
    change: { deleted: true },
    readAgain(client) {
      readBadgeAgain(client, badgeId)
      readHolderAgain(client, userId)
    },
  })
  return { removeBadgeFromUser, ...state }
}
