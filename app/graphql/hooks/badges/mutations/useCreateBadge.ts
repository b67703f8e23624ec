/*
 * Creates a badge from a form, or writes the form onto a badge that an earlier try had already
 * made. Either way the badge that comes back is put into the cached list, and the list and the
 * holders are read again.
 */
import { CREATE_BADGE } from '~/graphql/gql/src/badges/mutation/createBadge'
import { UPDATE_BADGE } from '~/graphql/gql/src/badges/mutation/updateBadge'
import { GET_ALL_BADGES } from '~/graphql/gql/src/badges/query/getAllBadges'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { readFresh, readList, useCreateOnce } from '~/graphql/polyfill/useCreateOnce'
import { readWrittenBadgeAgain } from '../readAgain'
import { type BadgeForm, useBadgeInput } from './useBadgeInput'

export function useCreateBadge() {
  const toInput = useBadgeInput()
  // A badge is recognised by its exact name in the list.
  const createOnce = useCreateOnce(
    readFresh(readList(GET_ALL_BADGES)),
    ({ name }, sent: BadgeForm) => name === sent.name,
  )
  const [createBadge, state] = useChange(async (client, form: BadgeForm) => {
    const input = toInput(form)
    // The update sends the full input along with the id found, so edits made to the form between
    // two tries aren't lost.
    const badge = await createOnce(
      form,
      () => sendChange(client, CREATE_BADGE, { input }),
      ({ id }) => sendChange(client, UPDATE_BADGE, { input: { id, ...input } }),
    )
    readWrittenBadgeAgain(client, badge)
    return badge
  })
  return { createBadge, ...state }
}
