import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import type { UpdateOrgChartUserInput } from '~/graphql/gql/generated'
import { ADD_USER_TO_MANAGER_IN_ORG_CHARTS } from '~/graphql/gql/src/users/mutation/addUserToManagerInOrgCharts'
import { orgChartsOf } from './orgChartsOf'

export function useAddUserToManagerInOrgCharts() {
  const [mutate, { loading, error }] = useMutation(ADD_USER_TO_MANAGER_IN_ORG_CHARTS)
  const addUserToManagerInOrgCharts = useCallback(
    (input: UpdateOrgChartUserInput) => mutate({ variables: { input }, refetchQueries: orgChartsOf(input) }),
    [mutate],
  )
  return { addUserToManagerInOrgCharts, loading, error }
}
