import { useQuery } from '@apollo/client/react'
import { GET_ALL_NEWSLETTERS } from '~/graphql/gql/src/newsletters/query/getAllNewsletters'
import type { NewsletterDetails } from '../NewsletterDetails'

const none: NewsletterDetails[] = []

/** Every newsletter of the tenant, for administrators. */
export function useAllNewsletters() {
  const { loading, error, data, refetch } = useQuery(GET_ALL_NEWSLETTERS, { fetchPolicy: 'cache-and-network' })
  return { loading, error, data: data?.getAllNewsletters ?? none, isAnswered: !!data, refetch }
}
