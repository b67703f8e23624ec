import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { CREATE_NEW_LANGUAGE } from '~/graphql/gql/src/settings/mutation/createNewLanguage'

export interface NewLanguage {
  name: string
  code: string
  region: string
}

/** Reports the server's refusal in `error` instead of rejecting. Any answer without one is a success. */
export const useCreateNewLanguage = () => {
  const [mutate, { loading, error, data }] = useMutation(CREATE_NEW_LANGUAGE, { errorPolicy: 'all' })
  const createNewLanguage = useCallback(
    ({ name, code, region }: NewLanguage) => mutate({ variables: { input: { name, code, region } } }),
    [mutate],
  )
  return { createNewLanguage, loading, error, data }
}
