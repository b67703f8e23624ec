import { GET_ADMIN_TRAINING_LEARNERS_PAGINATED } from '~/graphql/gql/src/dashboards/query/getAdminTrainingLearnersPaginated'
import { type LearnerFilters, useLearnerList } from './useLearnerList'

/** All learners. */
export const useAdminTrainingLearnersPaginated = (filters: LearnerFilters) =>
  useLearnerList(GET_ADMIN_TRAINING_LEARNERS_PAGINATED, filters)
