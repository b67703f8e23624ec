import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { UPDATE_USER_BACKGROUND_IMAGE } from '~/graphql/gql/src/users/mutation/updateUserBackgroundImage'

export function useUpdateUserBackgroundImage({ userId }: { userId: number }) {
  const [mutate, { loading, error }] = useMutation(UPDATE_USER_BACKGROUND_IMAGE)
  const updateBackgroundImage = useCallback(
    ({ relativeUrl }: { relativeUrl: string }) => mutate({ variables: { input: { userId, relativeUrl } } }),
    [mutate, userId],
  )
  return { updateBackgroundImage, loading, error }
}
