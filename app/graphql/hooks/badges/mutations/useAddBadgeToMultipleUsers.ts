/*
 * Gives one badge to many members in a single request. Once it succeeds, the badge's details are
 * read again and the profiles read before are dropped from the cache; a refusal skips both steps.
 */
import type { AddBadgeToMultipleInput } from '~/graphql/gql/generated'
import { ADD_BADGE_TO_MULTIPLE_USERS } from '~/graphql/gql/src/badges/mutation/addBadgeToMultipleUsers'
import { useChange } from '~/graphql/polyfill/useChange'
import { readBadgeAgain, readHoldersAgain, sendBadgeChange } from '../readAgain'

/** Resolves with who got the badge, and who couldn't. */
export function useAddBadgeToMultipleUsers() {
  const [addBadgeToMultipleUsers, state] = useChange(
    async (client, { emails = [], ...rest }: AddBadgeToMultipleInput) => {
      // Emails left out go as an empty list.
      const result = await sendBadgeChange(client, ADD_BADGE_TO_MULTIPLE_USERS, { input: { ...rest, emails } })
      readBadgeAgain(client, rest.badgeId)
      readHoldersAgain(client)
      return result
    },
  )
  return { addBadgeToMultipleUsers, ...state }
}
