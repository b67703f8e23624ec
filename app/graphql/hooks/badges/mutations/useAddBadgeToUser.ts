import type { AddBadgeInput } from '~/graphql/gql/generated'
import { ADD_BADGE_TO_USER } from '~/graphql/gql/src/badges/mutation/addBadgeToUser'
import { useChange } from '~/graphql/polyfill/useChange'
import { readBadgeAgain, readHolderAgain, sendBadgeChange } from '../readAgain'

export function useAddBadgeToUser() {
  const [addBadgeToUser, state] = useChange(async (client, input: AddBadgeInput) => {
    const award = await sendBadgeChange(client, ADD_BADGE_TO_USER, { input })
    readHolderAgain(client, input.userId)
    readBadgeAgain(client, input.badgeId)
    return award
  })
  return { addBadgeToUser, ...state }
}
