/*
 * Puts a badge on its holder's picture by passing `true` to `useAwardSwitch`, which sends the
 * mutation and handles its failures.
 */
import type { ShowHideBadgeInput } from '~/graphql/gql/generated'
import { SHOW_BADGE_IN_PROFILE } from '~/graphql/gql/src/badges/mutation/showBadgeInProfile'
import { useAwardSwitch } from './useAwardChange'

export function useShowBadgeInProfile(award: ShowHideBadgeInput) {
  const [showBadgeInProfile, state] = useAwardSwitch(SHOW_BADGE_IN_PROFILE, award, true)
  return { showBadgeInProfile, ...state }
}
