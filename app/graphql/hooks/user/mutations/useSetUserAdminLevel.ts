import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { SET_USER_ADMIN_LEVEL } from '~/graphql/gql/src/users/mutation/setUserAdminLevel'
import type { AdminLevel } from '~/types/typesIndex'

export function useSetUserAdminLevel({ userId }: { userId: number }) {
  const [mutate, { loading, error }] = useMutation(SET_USER_ADMIN_LEVEL)
  const setUserAminLevel = useCallback(
    ({ adminLevel }: { adminLevel: AdminLevel }) => mutate({ variables: { input: { userId, adminLevel } } }),
    [mutate, userId],
  )
  return { setUserAminLevel, loading, error }
}
