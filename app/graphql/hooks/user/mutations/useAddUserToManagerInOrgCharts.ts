import type { UpdateOrgChartUserInput } from '~/graphql/gql/generated'
import { ADD_USER_TO_MANAGER_IN_ORG_CHARTS } from '~/graphql/gql/src/users/mutation/addUserToManagerInOrgCharts'
import { useMutationFunction } from '~/graphql/polyfill/useMutationFunction'
import { orgChartsOf } from './orgChartsOf'

export function useAddUserToManagerInOrgCharts() {
  const [addUserToManagerInOrgCharts, { loading, error }] = useMutationFunction(
    ADD_USER_TO_MANAGER_IN_ORG_CHARTS,
    (input: UpdateOrgChartUserInput) => ({ variables: { input }, refetchQueries: orgChartsOf(input) }),
  )
  return { addUserToManagerInOrgCharts, loading, error }
}
