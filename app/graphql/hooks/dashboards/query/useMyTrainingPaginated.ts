/*
 * Reads the courses by search text and completeness, a page at a time. `cache-and-network` shows
 * what the cache holds at once and still asks the server.
 */
import { GET_MY_TRAINING_PAGINATED } from '~/graphql/gql/src/dashboards/query/getMyTrainingPaginated'
import { usePagedQuery } from '~/graphql/polyfill/usePagedQuery'

interface MyTrainingPaginatedOptions {
  query: string
  completeness: string
}

/** The member's own courses. */
export function useMyTrainingPaginated({ query, completeness }: MyTrainingPaginatedOptions) {
  const { answer, ...rest } = usePagedQuery(GET_MY_TRAINING_PAGINATED, {
    input: { query, completeness },
    list: 'courses',
    fetchPolicy: 'cache-and-network',
  })
  return { ...rest, data: answer?.courses ?? undefined }
}
