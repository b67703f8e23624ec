/*
 * Writes a form onto an existing badge. Its members are refreshed along with the list, since a
 * changed rule may fit others than before; a refusal rejects before any of that.
 */
import { UPDATE_BADGE } from '~/graphql/gql/src/badges/mutation/updateBadge'
import { useChange } from '~/graphql/polyfill/useChange'
import { readWrittenBadgeAgain, sendBadgeChange } from '../readAgain'
import { type BadgeForm, useBadgeInput } from './useBadgeInput'

export function useUpdateBadge({ badgeId }: { badgeId: number }) {
  const toInput = useBadgeInput()
  const [updateBadge, state] = useChange(async (client, form: BadgeForm) => {
    const badge = await sendBadgeChange(client, UPDATE_BADGE, { input: { id: badgeId, ...toInput(form) } })
    readWrittenBadgeAgain(client, badge)
    return badge
  })
  return { updateBadge, ...state }
}
