import type { UpdateOrgChartUserInput } from '~/graphql/gql/generated'
import { REMOVE_USER_FROM_MANAGER_IN_ORG_CHARTS } from '~/graphql/gql/src/users/mutation/removeUserFromManagerInOrgCharts'
import { useMutationFunction } from '~/graphql/polyfill/useMutationFunction'
import { orgChartsOf } from './orgChartsOf'

export function useRemoveUserFromManagerInOrgCharts() {
  const [removeUserFromManagerInOrgCharts, { loading, error }] = useMutationFunction(
    REMOVE_USER_FROM_MANAGER_IN_ORG_CHARTS,
    (input: UpdateOrgChartUserInput) => ({ variables: { input }, refetchQueries: orgChartsOf(input) }),
  )
  return { removeUserFromManagerInOrgCharts, loading, error }
}
