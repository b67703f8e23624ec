import { useTranslate } from '~/_translate/useTranslate'
import { SET_USER_AS_EXTERNAL } from '~/graphql/gql/src/users/mutation/setUserAsExternal'
import { useMutationFunction } from '~/graphql/polyfill/useMutationFunction'
import { changeCustomFormFields } from './changeCustomFormFields'

export function useSetUserAsExternal({ userId }: { userId: number }) {
  const label = useTranslate({ id: 'profile_external_details' })
  const [setUserAsExternal, { loading, error }] = useMutationFunction(SET_USER_AS_EXTERNAL, () => ({
    variables: { userId },
    optimisticResponse: { setUserAsExternal: { __typename: 'User', id: userId, external: true } },
    update(cache, { data }) {
      if (!data?.setUserAsExternal) return
      changeCustomFormFields(cache, userId, (fields) => ({
        external_user: { name: 'external_user', value: label },
        ...fields,
      }))
    },
  }))
  return { setUserAsExternal, loading, error }
}
