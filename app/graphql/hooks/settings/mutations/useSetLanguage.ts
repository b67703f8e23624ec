import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { SET_LANGUAGE } from '~/graphql/gql/src/settings/mutation/setLanguage'

/** Sets the member's own language, such as "en-US". Its phrases come with the next load of the settings. */
export const useSetLanguage = () => {
  const [mutate, { loading, error }] = useMutation(SET_LANGUAGE)
  const setLanguage = useCallback((code: string) => mutate({ variables: { code } }), [mutate])
  return { setLanguage, loading, error }
}
