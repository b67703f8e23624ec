import { ADD_TO_BLACKLIST } from '~/graphql/gql/src/blacklist/addToBlacklist'
import { GET_BLACKLIST } from '~/graphql/gql/src/blacklist/getBlacklist'
import { changeOnce, sendUnlessDone } from '~/graphql/polyfill/changeOnce'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { readBlacklist } from './readBlacklist'
import type { BlacklistEntry } from './useBlacklist'

/** Servers tidy what was typed. */
const tidy = (text?: string | null) => text?.trim().toLowerCase()

interface AddToBlacklistOptions {
  /** Hears of each sender that is blocked now, also where the answer got lost and the member has gone on meanwhile. */
  onAdded?: (text: string) => void
}

export function useAddToBlacklist({ onAdded }: AddToBlacklistOptions = {}) {
  const [addToBlacklist, state] = useChange((client, text: string) => {
    const isAmong = (list?: BlacklistEntry[] | null) =>
      !!list?.some((entry) => !entry.deleted && tidy(entry.text) === tidy(text))
    const isBlocked = async () => isAmong(await readBlacklist(client))
    const send = async () => {
      const added = await sendChange(client, ADD_TO_BLACKLIST, { text })
      client.cache.updateQuery({ query: GET_BLACKLIST }, (held) => {
        const list = held?.getBlacklist
        // without a list this entry alone would pass for all of it
        return list && !list.some(({ id }) => id === added.id) ? { getBlacklist: [...list, added] } : undefined
      })
    }
    // who blocks a sender that stands there reads so
    const isKnown = isAmong(client.readQuery({ query: GET_BLACKLIST })?.getBlacklist)
    const sendOnce = isKnown ? send : () => sendUnlessDone(send, isBlocked)
    return changeOnce(client, `blocked sender ${text}`, sendOnce, isBlocked, () => onAdded?.(text))
  })
  return { addToBlacklist, ...state }
}
