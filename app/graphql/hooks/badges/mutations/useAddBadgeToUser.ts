import type { AddBadgeInput } from '~/graphql/gql/generated'
import { ADD_BADGE_TO_USER } from '~/graphql/gql/src/badges/mutation/addBadgeToUser'
import { useChange } from '~/graphql/polyfill/useChange'
import { readBadgeAgain, readHolderAgain, sendBadgeChange } from '../readAgain'

export function useAddBadgeToUser() {
  const [addBadgeToUser, state] = useChange(async (client, { badgeId, userId, showInProfile }: AddBadgeInput) => {
    const award = await sendBadgeChange(client, ADD_BADGE_TO_USER, { input: { badgeId, userId, showInProfile } })
    readHolderAgain(client, userId)
    readBadgeAgain(client, badgeId)
    return award
  })
  return { addBadgeToUser, ...state }
}
