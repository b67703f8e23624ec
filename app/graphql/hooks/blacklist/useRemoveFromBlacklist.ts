/*
 * Unblocks a sender through `deleteOnce`, with the freshly read blacklist to look the entry up in.
 */
import { createRefusal } from '~/graphql/client/failurePhrase'
import { REMOVE_FROM_BLACKLIST } from '~/graphql/gql/src/blacklist/removeFromBlacklist'
import { deleteOnce } from '~/graphql/polyfill/deleteOnce'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { readBlacklist } from './readBlacklist'

/** The entry stays in the list, marked as deleted. */
export function useRemoveFromBlacklist({ id }: { id: number }) {
  const [removeFromBlacklist, state] = useChange((client) =>
    deleteOnce(client, `blocked sender ${id}`, {
      async send() {
        const answer = await sendChange(client, REMOVE_FROM_BLACKLIST, { id })
        // An answer without the mark means that the entry still blocks, so it is treated as a
        // refusal although the request itself went through.
        if (!answer.deleted) throw createRefusal()
      },
      // Matches by id alone, so an entry already marked as deleted is handed over with its mark.
      find: async () => (await readBlacklist(client)).find((entry) => entry.id === id),
    }),
  )
  return { removeFromBlacklist, ...state }
}
