import { GET_ADMIN_TRAINING_DIRECT_REPORTS_PAGINATED } from '~/graphql/gql/src/dashboards/query/getAdminTrainingDirectReportsPaginated'
import { type LearnerFilters, useLearnerList } from './useLearnerList'

/** The learners who report to the member. */
export const useAdminTrainingDirectReportsPaginated = (filters: LearnerFilters) =>
  useLearnerList(GET_ADMIN_TRAINING_DIRECT_REPORTS_PAGINATED, filters)
