import { useMutation } from '@apollo/client/react'
import { omit } from 'es-toolkit'
import { useCallback } from 'react'
import { SET_USER_AS_INTERNAL } from '~/graphql/gql/src/users/mutation/setUserAsInternal'
import { changeCustomFormFields } from './changeCustomFormFields'

export function useSetUserAsInternal({ userId }: { userId: number }) {
  const [mutate, { loading, error }] = useMutation(SET_USER_AS_INTERNAL)
  const setUserAsInternal = useCallback(
    () =>
      mutate({
        variables: { userId },
        optimisticResponse: { setUserAsInternal: { __typename: 'User', id: userId, external: false } },
        update(cache, { data }) {
          if (data?.setUserAsInternal?.external === false)
            changeCustomFormFields(cache, userId, (fields) => omit(fields, ['external_user']))
        },
      }),
    [mutate, userId],
  )
  return { setUserAsInternal, loading, error }
}
