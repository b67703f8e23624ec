/*
 * Reads the jobs of one newsletter through `useFreshRead`; the type of a job is taken from the
 * query's answer, so it follows the schema.
 */
import type { GetNewsletterJobsQuery } from '~/graphql/gql/generated'
import { GET_NEWSLETTER_JOBS } from '~/graphql/gql/src/newsletters/query/getNewsletterJobs'
import { useFreshRead } from '~/graphql/polyfill/useFreshRead'

export type NewsletterJob = NonNullable<GetNewsletterJobsQuery['getNewsletterJobs']>[number]

/** When a newsletter was sent, and will be. */
export const useNewsletterJobs = ({ newsletterId }: { newsletterId: number }) =>
  useFreshRead(GET_NEWSLETTER_JOBS, 'getNewsletterJobs', { newsletterId })
