import { SET_USER_ADMIN_LEVEL } from '~/graphql/gql/src/users/mutation/setUserAdminLevel'
import { useMutationFunction } from '~/graphql/polyfill/useMutationFunction'
import type { AdminLevel } from '~/types/typesIndex'

export function useSetUserAdminLevel({ userId }: { userId: number }) {
  const [setUserAminLevel, { loading, error }] = useMutationFunction(
    SET_USER_ADMIN_LEVEL,
    ({ adminLevel }: { adminLevel: AdminLevel }) => ({ variables: { input: { userId, adminLevel } } }),
  )
  return { setUserAminLevel, loading, error }
}
