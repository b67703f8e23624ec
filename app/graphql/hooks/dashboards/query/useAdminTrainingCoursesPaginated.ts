/*
 * Reads training courses page by page for a search text and a completeness. `usePagedQuery` does
 * the paging over the list named `courses`, and what it returns besides the answer is passed on.
 */
import { GET_ADMIN_TRAINING_COURSES_PAGINATED } from '~/graphql/gql/src/dashboards/query/getAdminTrainingCoursesPaginated'
import { usePagedQuery } from '~/graphql/polyfill/usePagedQuery'

interface AdminTrainingCoursesPaginatedOptions {
  query: string
  completeness: string
}

/** All courses. */
export function useAdminTrainingCoursesPaginated({ query, completeness }: AdminTrainingCoursesPaginatedOptions) {
  const { answer, ...rest } = usePagedQuery(GET_ADMIN_TRAINING_COURSES_PAGINATED, {
    input: { query, completeness },
    list: 'courses',
    fetchPolicy: 'cache-and-network',
  })
  // The bare list, undefined until there is an answer.
  return { ...rest, data: answer?.courses ?? undefined }
}
