/*
 * Takes a badge off its holder's picture by passing `false` to `useAwardSwitch`, which sends the
 * mutation and handles its failures.
 */
import type { ShowHideBadgeInput } from '~/graphql/gql/generated'
import { HIDE_BADGE_FROM_PROFILE } from '~/graphql/gql/src/badges/mutation/hideBadgeFromProfile'
import { useAwardSwitch } from './useAwardChange'

export function useHideBadgeFromProfile(award: ShowHideBadgeInput) {
  const [hideBadgeFromProfile, state] = useAwardSwitch(HIDE_BADGE_FROM_PROFILE, award, false)
  return { hideBadgeFromProfile, ...state }
}
