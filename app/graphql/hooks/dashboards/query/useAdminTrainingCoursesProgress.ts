/*
 * Reads the progress figures of the training courses from the server at each mount, not from the
 * cache; null becomes undefined.
 */
import { useQuery } from '@apollo/client/react'
import { GET_ADMIN_TRAINING_COURSES_PROGRESS } from '~/graphql/gql/src/dashboards/query/getAdminTrainingCoursesProgress'

export function useAdminTrainingCoursesProgress() {
  const { data, loading, error, refetch } = useQuery(GET_ADMIN_TRAINING_COURSES_PROGRESS, {
    fetchPolicy: 'network-only',
  })
  return { data: data?.getAdminTrainingCoursesProgress ?? undefined, loading, error, refetch }
}
