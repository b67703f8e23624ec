/*
 * Pages through one room's learners that match the search text, completeness and profile fields. A
 * cached page is shown first, then the server's.
 */
import { GET_ROOM_TRAINING_PAGINATED } from '~/graphql/gql/src/dashboards/query/getRoomTrainingPaginated'
import { usePagedQuery } from '~/graphql/polyfill/usePagedQuery'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'
import type { LearnerFilters } from './useLearnerList'

interface RoomTrainingPaginatedOptions extends LearnerFilters {
  roomId: number
}

/** The learners of a room, each with its lessons. */
export function useRoomTrainingPaginated({ roomId, query, completeness, fieldFilters }: RoomTrainingPaginatedOptions) {
  // The filters by profile field are a record here, and go through `stringifyJSON` before they
  // enter the input.
  const { stringifyJSON } = useStringifyJSON()
  const { answer, ...rest } = usePagedQuery(GET_ROOM_TRAINING_PAGINATED, {
    input: { roomId, query, completeness, fieldFilters: stringifyJSON(fieldFilters) },
    list: 'learners',
    fetchPolicy: 'cache-and-network',
  })
  return { ...rest, data: answer?.learners ?? undefined }
}
