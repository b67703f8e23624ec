/*
 * Serves several training lists through one query, told apart by `type`; search text and filter
 * text come with each call.
 */
import { useCallback } from 'react'
import type { TrainingDashboardType } from '~/graphql/gql/generated'
import { GET_TRAINING_DASHBOARD } from '~/graphql/gql/src/dashboards/query/getTrainingDashboard'
import { useLazyPagedQuery } from '~/graphql/polyfill/usePagedQuery'

interface TrainingDashboardOptions {
  type: TrainingDashboardType
  roomId?: string
}
interface TrainingDashboardSearch {
  searchValue: string
  filterString: string
}

/** Any of the lists of trainings, by its type: `data.items`, with what the server tells beside them. */
export function useTrainingDashboard({ type, roomId = '0' }: TrainingDashboardOptions) {
  const [ask, { answer, ...rest }] = useLazyPagedQuery(GET_TRAINING_DASHBOARD, {
    list: 'trainingDashboard',
  })
  // "7" is sent as 7, and the default "0" as 0. A changed type or room yields a new function; the
  // texts do not, as they are arguments.
  const getTrainingDashboard = useCallback(
    ({ searchValue, filterString }: TrainingDashboardSearch) =>
      ask({ type, roomId: Number.parseInt(roomId, 10), searchValue, filterString }),
    [ask, type, roomId],
  )
  return { ...rest, getTrainingDashboard, data: answer?.trainingDashboard ?? undefined }
}
