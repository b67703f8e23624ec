import type { ApolloClient } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { isEqual } from 'es-toolkit'
import { useState } from 'react'
import { isRefusal } from '~/graphql/client/failurePhrase'

/**
 * For records that the server makes anew each time it is asked. When only the answer got lost, the next try with the same
 * content finds the record among those that `read` brings, and goes on with that.
 */
export function useCreateOnce<Sent, Entry extends { id: unknown }>(
  read: (client: ApolloClient, sent: Sent) => Promise<Entry[]>,
  holds: (entry: Entry, sent: Sent) => boolean,
) {
  const client = useApolloClient()
  /** Tries without an answer, each with what was there before it. */
  const [lost] = useState<{ sent: Sent; known: Entry[] }[]>([])
  return async <Made>(sent: Sent, create: (findMade: (entries: Entry[]) => Entry | undefined) => Promise<Made>) => {
    const now = await read(client, sent)
    const earlier = lost.find((each) => isEqual(each.sent, sent))
    const known = earlier?.known ?? now
    const findMade = (entries: Entry[]) =>
      entries.findLast((entry) => holds(entry, sent) && !known.some(({ id }) => id === entry.id))
    const made = findMade(now)
    if (made) return made
    try {
      return await create(findMade)
    } catch (failure) {
      if (!earlier && !isRefusal(failure)) lost.push({ sent, known })
      throw failure
    }
  }
}
