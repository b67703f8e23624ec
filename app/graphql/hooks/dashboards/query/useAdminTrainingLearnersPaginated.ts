import { GET_ADMIN_TRAINING_LEARNERS_PAGINATED } from '~/graphql/gql/src/dashboards/query/getAdminTrainingLearnersPaginated'
import { usePagedQuery } from '~/graphql/polyfill/usePagedQuery'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'

interface AdminTrainingLearnersPaginatedOptions {
  query: string
  completeness: string
  fieldFilters: Record<string, string>
}

/** All learners. */
export function useAdminTrainingLearnersPaginated({
  query,
  completeness,
  fieldFilters,
}: AdminTrainingLearnersPaginatedOptions) {
  const { stringifyJSON } = useStringifyJSON()
  const { answer, ...rest } = usePagedQuery(GET_ADMIN_TRAINING_LEARNERS_PAGINATED, {
    input: { query, completeness, fieldFilters: stringifyJSON(fieldFilters) },
    list: 'learners',
    fetchPolicy: 'cache-and-network',
  })
  return { ...rest, data: answer?.learners ?? undefined }
}
