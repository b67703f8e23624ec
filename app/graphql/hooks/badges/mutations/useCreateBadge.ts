import { CREATE_BADGE } from '~/graphql/gql/src/badges/mutation/createBadge'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { readWrittenBadgeAgain } from '../readAgain'
import { type BadgeForm, useBadgeInput } from './useBadgeInput'

export function useCreateBadge() {
  const toInput = useBadgeInput()
  const [createBadge, state] = useChange(async (client, form: BadgeForm) => {
    const badge = await sendChange(client, CREATE_BADGE, { input: toInput(form) })
    readWrittenBadgeAgain(client, badge)
    return badge
  })
  return { createBadge, ...state }
}
