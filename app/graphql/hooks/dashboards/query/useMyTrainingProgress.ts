/*
 * Reads the member's training progress from the server at each mount, as `network-only` passes
 * over what the cache holds.
 */
import { useQuery } from '@apollo/client/react'
import { GET_MY_TRAINING_PROGRESS } from '~/graphql/gql/src/dashboards/query/getMyTrainingProgress'

export function useMyTrainingProgress() {
  const { data, loading, error, refetch } = useQuery(GET_MY_TRAINING_PROGRESS, { fetchPolicy: 'network-only' })
  return { data: data?.getMyTrainingProgress ?? undefined, loading, error, refetch }
}
