/*
 * Reads the training progress of direct reports, asking the server at each mount instead of
 * trusting the cache; null becomes undefined.
 */
import { useQuery } from '@apollo/client/react'
import { GET_ADMIN_TRAINING_DIRECT_REPORTS_PROGRESS } from '~/graphql/gql/src/dashboards/query/getAdminTrainingDirectReportsProgress'

export function useAdminTrainingDirectReportsProgress() {
  const { data, loading, error, refetch } = useQuery(GET_ADMIN_TRAINING_DIRECT_REPORTS_PROGRESS, {
    fetchPolicy: 'network-only',
  })
  return { data: data?.getAdminTrainingDirectReportsProgress ?? undefined, loading, error, refetch }
}
