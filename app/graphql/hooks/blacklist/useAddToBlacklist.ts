import { ADD_TO_BLACKLIST } from '~/graphql/gql/src/blacklist/addToBlacklist'
import { GET_BLACKLIST } from '~/graphql/gql/src/blacklist/getBlacklist'
import { changeOnce } from '~/graphql/polyfill/changeOnce'
import { readListIfGone, sendChange, useChange } from '~/graphql/polyfill/useChange'
import { readBlacklist } from './readBlacklist'

/** Servers tidy what was typed. */
const tidy = (text?: string | null) => text?.trim().toLowerCase()

interface AddToBlacklistOptions {
  /** Hears of each sender that is blocked now, also where the answer got lost and the member has gone on meanwhile. */
  onAdded?: (text: string) => void
}

export function useAddToBlacklist({ onAdded }: AddToBlacklistOptions = {}) {
  const [addToBlacklist, state] = useChange((client, text: string) => {
    const send = async () => {
      // a colleague may have blocked the same sender, which the list on screen doesn't show yet
      const added = await readListIfGone(sendChange(client, ADD_TO_BLACKLIST, { text }), () => {
        readBlacklist(client).catch(() => {})
      })
      client.cache.updateQuery({ query: GET_BLACKLIST }, (held) => {
        const list = held?.getBlacklist
        // without a list this entry alone would pass for all of it
        return list && !list.some(({ id }) => id === added.id) ? { getBlacklist: [...list, added] } : undefined
      })
    }
    const isBlocked = async () =>
      (await readBlacklist(client)).some((entry) => !entry.deleted && tidy(entry.text) === tidy(text))
    return changeOnce(client, `blocked sender ${text}`, send, isBlocked, () => onAdded?.(text))
  })
  return { addToBlacklist, ...state }
}
