import { ADD_USER_TO_MANAGER_IN_ORG_CHARTS } from '~/graphql/gql/src/users/mutation/addUserToManagerInOrgCharts'
import { useOrgChartChange } from './useOrgChartChange'

export function useAddUserToManagerInOrgCharts() {
  const [addUserToManagerInOrgCharts, state] = useOrgChartChange(ADD_USER_TO_MANAGER_IN_ORG_CHARTS)
  return { addUserToManagerInOrgCharts, ...state }
}
