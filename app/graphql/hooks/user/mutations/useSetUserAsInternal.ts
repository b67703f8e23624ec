import { omit } from 'es-toolkit'
import { SET_USER_AS_INTERNAL } from '~/graphql/gql/src/users/mutation/setUserAsInternal'
import { useMutationFunction } from '~/graphql/polyfill/useMutationFunction'
import { changeCustomFormFields } from './changeCustomFormFields'

export function useSetUserAsInternal({ userId }: { userId: number }) {
  const [setUserAsInternal, { loading, error }] = useMutationFunction(SET_USER_AS_INTERNAL, () => ({
    variables: { userId },
    optimisticResponse: { setUserAsInternal: { __typename: 'User', id: userId, external: false } },
    update(cache, { data }) {
      if (data?.setUserAsInternal) changeCustomFormFields(cache, userId, (fields) => omit(fields, ['external_user']))
    },
  }))
  return { setUserAsInternal, loading, error }
}
