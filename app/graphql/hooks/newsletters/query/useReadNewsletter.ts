import { useApolloClient } from '@apollo/client/react'
import { useCallback } from 'react'
import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { isReadRefused } from '~/graphql/client/failurePhrase'
import { GET_ALL_NEWSLETTERS } from '~/graphql/gql/src/newsletters/query/getAllNewsletters'
import { GET_ROOM_NEWSLETTERS } from '~/graphql/gql/src/newsletters/query/getRoomNewsletters'
import { readAnew } from '~/graphql/polyfill/readAnew'
import type { NewsletterDetails } from '../NewsletterDetails'

/**
 * Asks the server for one newsletter, which only has lists of them. Those of one's own rooms are in the lists of any of these,
 * though some may be gone, or closed to the member by now.
 */
export function useReadNewsletter() {
  const client = useApolloClient()
  const { isAppAdmin } = useGetMyUserAdminLevel()
  return useCallback(
    async (newsletterId: number, roomIds: number[]): Promise<NewsletterDetails | undefined> => {
      const find = (list?: NewsletterDetails[] | null) => list?.find(({ id }) => id === newsletterId)
      if (isAppAdmin) {
        const { data } = await readAnew(client, { query: GET_ALL_NEWSLETTERS, variables: {} })
        return find(data?.getAllNewsletters)
      }
      const refusals: unknown[] = []
      for (const roomId of roomIds) {
        try {
          const { data } = await readAnew(client, { query: GET_ROOM_NEWSLETTERS, variables: { roomId } })
          const found = find(data?.getRoomNewsletters)
          if (found) return found
        } catch (failure) {
          if (!isReadRefused(failure)) throw failure
          refusals.push(failure)
        }
      }
      if (refusals.length > 0 && refusals.length === roomIds.length) throw refusals[0]
    },
    [client, isAppAdmin],
  )
}
