/*
 * Reads the learners' training progress, from the server at each mount and not from the cache;
 * null becomes undefined.
 */
import { useQuery } from '@apollo/client/react'
import { GET_ADMIN_TRAINING_LEARNERS_PROGRESS } from '~/graphql/gql/src/dashboards/query/getAdminTrainingLearnersProgress'

export function useAdminTrainingLearnersProgress() {
  const { data, loading, error, refetch } = useQuery(GET_ADMIN_TRAINING_LEARNERS_PROGRESS, {
    fetchPolicy: 'network-only',
  })
  return { data: data?.getAdminTrainingLearnersProgress ?? undefined, loading, error, refetch }
}
