import { ADD_TO_BLACKLIST } from '~/graphql/gql/src/blacklist/addToBlacklist'
import { GET_BLACKLIST } from '~/graphql/gql/src/blacklist/getBlacklist'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

export function useAddToBlacklist() {
  const [addToBlacklist, state] = useChange(async (client, text: string) => {
    const added = await sendChange(client, ADD_TO_BLACKLIST, { text })
    client.cache.updateQuery({ query: GET_BLACKLIST }, (held) => {
      const list = held?.getBlacklist
      // without a list this entry alone would pass for all of it
      return list && !list.some(({ id }) => id === added.id) ? { getBlacklist: [...list, added] } : undefined
    })
    return added
  })
  return { addToBlacklist, ...state }
}
