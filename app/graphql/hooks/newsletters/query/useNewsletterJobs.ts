import { useQuery } from '@apollo/client/react'
import type { GetNewsletterJobsQuery } from '~/graphql/gql/generated'
import { GET_NEWSLETTER_JOBS } from '~/graphql/gql/src/newsletters/query/getNewsletterJobs'

export type NewsletterJob = NonNullable<GetNewsletterJobsQuery['getNewsletterJobs']>[number]
const none: NewsletterJob[] = []

/** When a newsletter was sent, and will be. */
export function useNewsletterJobs({ newsletterId }: { newsletterId: number }) {
  const { loading, error, data, refetch } = useQuery(GET_NEWSLETTER_JOBS, {
    variables: { newsletterId },
    fetchPolicy: 'cache-and-network',
  })
  return { loading, error, data: data?.getNewsletterJobs ?? none, isAnswered: !!data, refetch }
}
