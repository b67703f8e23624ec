import type { UpdateOrgChartUserInput } from '~/graphql/gql/generated'
import { GET_USER_ORG_CHARTS } from '~/graphql/gql/src/users/query/getUserOrgCharts'

/** The charts that a change between a member and a manager concerns. */
export const orgChartsOf = ({ userId, managerUserId }: UpdateOrgChartUserInput) =>
  [userId, managerUserId].map((id) => ({ query: GET_USER_ORG_CHARTS, variables: { userId: id } }))
