import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { useTranslate } from '~/_translate/useTranslate'
import { SET_USER_AS_EXTERNAL } from '~/graphql/gql/src/users/mutation/setUserAsExternal'
import { changeCustomFormFields } from './changeCustomFormFields'

export function useSetUserAsExternal({ userId }: { userId: number }) {
  const label = useTranslate({ id: 'profile_external_details' })
  const [mutate, { loading, error }] = useMutation(SET_USER_AS_EXTERNAL)
  const setUserAsExternal = useCallback(
    () =>
      mutate({
        variables: { userId },
        optimisticResponse: { setUserAsExternal: { __typename: 'User', id: userId, external: true } },
        update(cache, { data }) {
          if (!data?.setUserAsExternal?.external) return // servers refuse by an answer that says so, too
          changeCustomFormFields(cache, userId, (fields) => ({
            external_user: { name: 'external_user', value: label },
            ...fields,
          }))
        },
      }),
    [mutate, userId, label],
  )
  return { setUserAsExternal, loading, error }
}
