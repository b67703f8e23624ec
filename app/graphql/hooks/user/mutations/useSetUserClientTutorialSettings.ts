import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { SET_USER_CLIENT_TUTORIAL } from '~/graphql/gql/src/users/mutation/setUserClientTutorial'

export function useSetUserClientTutorialSettings({ userId }: { userId: number }) {
  const [mutate, { loading, error }] = useMutation(SET_USER_CLIENT_TUTORIAL)
  const setUserTutorialSettingsTrue = useCallback(
    (type: string) => mutate({ variables: { input: { userId, type } } }),
    [mutate, userId],
  )
  return { setUserTutorialSettingsTrue, loading, error }
}
