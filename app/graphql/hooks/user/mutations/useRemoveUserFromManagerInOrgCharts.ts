import { REMOVE_USER_FROM_MANAGER_IN_ORG_CHARTS } from '~/graphql/gql/src/users/mutation/removeUserFromManagerInOrgCharts'
import { useOrgChartChange } from './useOrgChartChange'

export function useRemoveUserFromManagerInOrgCharts() {
  const [removeUserFromManagerInOrgCharts, state] = useOrgChartChange(REMOVE_USER_FROM_MANAGER_IN_ORG_CHARTS)
  return { removeUserFromManagerInOrgCharts, ...state }
}
