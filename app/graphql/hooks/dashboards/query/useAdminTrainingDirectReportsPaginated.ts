import { GET_ADMIN_TRAINING_DIRECT_REPORTS_PAGINATED } from '~/graphql/gql/src/dashboards/query/getAdminTrainingDirectReportsPaginated'
import { usePagedQuery } from '~/graphql/polyfill/usePagedQuery'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'

interface AdminTrainingDirectReportsPaginatedOptions {
  query: string
  completeness: string
  fieldFilters: Record<string, string>
}

/** The learners who report to the member. */
export function useAdminTrainingDirectReportsPaginated({
  query,
  completeness,
  fieldFilters,
}: AdminTrainingDirectReportsPaginatedOptions) {
  const { stringifyJSON } = useStringifyJSON()
  const { answer, ...rest } = usePagedQuery(GET_ADMIN_TRAINING_DIRECT_REPORTS_PAGINATED, {
    input: { query, completeness, fieldFilters: stringifyJSON(fieldFilters) },
    list: 'learners',
    fetchPolicy: 'cache-and-network',
  })
  return { ...rest, data: answer?.learners ?? undefined }
}
