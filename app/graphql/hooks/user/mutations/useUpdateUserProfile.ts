import type { UpdateUserProfileInput } from '~/graphql/gql/generated'
import { UPDATE_USER_PROFILE } from '~/graphql/gql/src/users/mutation/updateUserProfile'
import { useMutationFunction } from '~/graphql/polyfill/useMutationFunction'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'

/** Fields that are left out stay as they are. */
export function useUpdateUserProfile({ userId }: { userId: number }) {
  const { stringifyJSON } = useStringifyJSON()
  const [updateUserProfile, { loading, error }] = useMutationFunction(
    UPDATE_USER_PROFILE,
    ({ firstName, lastName, customFormFields }: Omit<UpdateUserProfileInput, 'userId'>) => ({
      variables: { input: { userId, firstName, lastName, customFormFields: stringifyJSON(customFormFields) } },
    }),
  )
  return { updateUserProfile, loading, error }
}
