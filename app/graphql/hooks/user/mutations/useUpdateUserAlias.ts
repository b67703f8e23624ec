import { UPDATE_USER_ALIAS } from '~/graphql/gql/src/users/mutation/updateUserAlias'
import { useMutationFunction } from '~/graphql/polyfill/useMutationFunction'

export function useUpdateUserAlias({ userId }: { userId: number }) {
  const [updateUserAlias, { loading, error }] = useMutationFunction(
    UPDATE_USER_ALIAS,
    ({ alias }: { alias: string }) => ({ variables: { input: { userId, alias } } }),
  )
  return { updateUserAlias, loading, error }
}
