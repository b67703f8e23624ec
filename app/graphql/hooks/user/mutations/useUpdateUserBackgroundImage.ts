import { UPDATE_USER_BACKGROUND_IMAGE } from '~/graphql/gql/src/users/mutation/updateUserBackgroundImage'
import { useMutationFunction } from '~/graphql/polyfill/useMutationFunction'

export function useUpdateUserBackgroundImage({ userId }: { userId: number }) {
  const [updateBackgroundImage, { loading, error }] = useMutationFunction(
    UPDATE_USER_BACKGROUND_IMAGE,
    ({ relativeUrl }: { relativeUrl: string }) => ({ variables: { input: { userId, relativeUrl } } }),
  )
  return { updateBackgroundImage, loading, error }
}
