/*
 * Awards a badge to one member through `changeOnce`, with the member's freshly read profile as
 * proof of whether the award is there. `finish` then refreshes holder and badge before it tells
 * the caller.
 */
import type { AddBadgeInput } from '~/graphql/gql/generated'
import { ADD_BADGE_TO_USER } from '~/graphql/gql/src/badges/mutation/addBadgeToUser'
import { readProfileAnew } from '~/graphql/hooks/user/mutations/readProfile'
import { changeOnce, sendUnlessDone } from '~/graphql/polyfill/changeOnce'
import { useChange } from '~/graphql/polyfill/useChange'
import { readBadgeAgain, readHolderAgain, sendBadgeChange } from '../readAgain'
import { findAward } from './useAwardChange'

/** `onGiven` hears of it also where the answer got lost and the dialog is closed by then. */
export function useAddBadgeToUser() {
  const [addBadgeToUser, state] = useChange((client, input: AddBadgeInput, onGiven?: () => void) => {
    const { badgeId, userId, showInProfile } = input
    const send = () => sendBadgeChange(client, ADD_BADGE_TO_USER, { input })
    // The same badge with another visibility doesn't count as given. A `showInProfile` left out
    // equals false here, as both sides are turned into booleans.
    const isGiven = async () => {
      const award = findAward(await readProfileAnew(client, userId), badgeId)
      return !!award && !!award.showInProfile === !!showInProfile
    }
    const finish = () => {
      readHolderAgain(client, userId)
      readBadgeAgain(client, badgeId)
      onGiven?.()
    }
    // The key holds the whole input, so the same award with another `showInProfile` is a change of
    // its own.
    return changeOnce(client, `award ${JSON.stringify(input)}`, () => sendUnlessDone(send, isGiven), isGiven, finish)
  })
  return { addBadgeToUser, ...state }
}
