import { REMOVE_USER_FROM_MANAGER_IN_ORG_CHARTS } from '~/graphql/gql/src/users/mutation/removeUserFromManagerInOrgCharts'
import { anyAnswer } from '~/graphql/polyfill/useChange'
import { useOrgChartChange } from './useOrgChartChange'

export function useRemoveUserFromManagerInOrgCharts() {
  const [removeUserFromManagerInOrgCharts, state] = useOrgChartChange(anyAnswer(REMOVE_USER_FROM_MANAGER_IN_ORG_CHARTS))
  return { removeUserFromManagerInOrgCharts, ...state }
}
