import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import type { UpdateOrgChartUserInput } from '~/graphql/gql/generated'
import { REMOVE_USER_FROM_MANAGER_IN_ORG_CHARTS } from '~/graphql/gql/src/users/mutation/removeUserFromManagerInOrgCharts'
import { orgChartsOf } from './orgChartsOf'

export function useRemoveUserFromManagerInOrgCharts() {
  const [mutate, { loading, error }] = useMutation(REMOVE_USER_FROM_MANAGER_IN_ORG_CHARTS)
  const removeUserFromManagerInOrgCharts = useCallback(
    (input: UpdateOrgChartUserInput) => mutate({ variables: { input }, refetchQueries: orgChartsOf(input) }),
    [mutate],
  )
  return { removeUserFromManagerInOrgCharts, loading, error }
}
