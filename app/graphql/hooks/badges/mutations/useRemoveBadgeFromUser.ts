/*
 * Takes back an award by joining `useAwardChange`, which marks it as deleted in the cache, with
 * `deleteOnce`, which gets the request and a check against the holder's fresh profile.
 */
import type { RemoveBadgeInput } from '~/graphql/gql/generated'
import { REMOVE_BADGE_FROM_USER } from '~/graphql/gql/src/badges/mutation/removeBadgeFromUser'
import { readProfileAnew } from '~/graphql/hooks/user/mutations/readProfile'
import { deleteOnce } from '~/graphql/polyfill/deleteOnce'
import { readListIfGone, sendChange } from '~/graphql/polyfill/useChange'
import { readBadgeAgain, readHolderAgain } from '../readAgain'
import { findAward, useAwardChange } from './useAwardChange'

/** Takes a badge back from a member. */
export function useRemoveBadgeFromUser({ badgeId, userId }: RemoveBadgeInput) {
  const [removeBadgeFromUser, state] = useAwardChange({
    award: { badgeId, userId },
    change: { deleted: true },
    send(client, show) {
      const readAgain = () => {
        readBadgeAgain(client, badgeId)
        readHolderAgain(client, userId)
      }
      return deleteOnce(client, `badge ${badgeId} of ${userId}`, {
        // A failed request may mean that what is on screen is out of date, so badge and holder can
        // be read again then, too.
        send: () =>
          readListIfGone(sendChange(client, REMOVE_BADGE_FROM_USER, { input: { badgeId, userId } }), readAgain),
        find: async () => findAward(await readProfileAnew(client, userId), badgeId),
        onGone() {
          // The cache is changed first because the reads after it swallow their failures: without
          // this the award could stay on screen.
          show(client.cache)
          readAgain()
        },
      })
    },
  })
  return { removeBadgeFromUser, ...state }
}
