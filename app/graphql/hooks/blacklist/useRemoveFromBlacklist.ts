import { createRefusal } from '~/graphql/client/failurePhrase'
import { REMOVE_FROM_BLACKLIST } from '~/graphql/gql/src/blacklist/removeFromBlacklist'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

/** The entry stays in the list, marked as deleted. */
export function useRemoveFromBlacklist({ id }: { id: number }) {
  const [removeFromBlacklist, state] = useChange(async (client) => {
    const answer = await sendChange(client, REMOVE_FROM_BLACKLIST, { id })
    if (!answer.deleted) throw createRefusal()
    return answer
  })
  return { removeFromBlacklist, ...state }
}
