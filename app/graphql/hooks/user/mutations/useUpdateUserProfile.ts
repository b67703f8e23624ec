import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import type { UpdateUserProfileInput } from '~/graphql/gql/generated'
import { UPDATE_USER_PROFILE } from '~/graphql/gql/src/users/mutation/updateUserProfile'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'

/** Fields that are left out stay as they are. */
export function useUpdateUserProfile({ userId }: { userId: number }) {
  const { stringifyJSON } = useStringifyJSON()
  const [mutate, { loading, error }] = useMutation(UPDATE_USER_PROFILE)
  const updateUserProfile = useCallback(
    ({ customFormFields, ...rest }: Omit<UpdateUserProfileInput, 'userId'>) =>
      mutate({ variables: { input: { ...rest, userId, customFormFields: stringifyJSON(customFormFields) } } }),
    [mutate, stringifyJSON, userId],
  )
  return { updateUserProfile, loading, error }
}
