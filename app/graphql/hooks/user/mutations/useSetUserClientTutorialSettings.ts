import { SET_USER_CLIENT_TUTORIAL } from '~/graphql/gql/src/users/mutation/setUserClientTutorial'
import { useMutationFunction } from '~/graphql/polyfill/useMutationFunction'

export function useSetUserClientTutorialSettings({ userId }: { userId: number }) {
  const [setUserTutorialSettingsTrue, { loading, error }] = useMutationFunction(
    SET_USER_CLIENT_TUTORIAL,
    (type: string) => ({ variables: { input: { userId, type } } }),
  )
  return { setUserTutorialSettingsTrue, loading, error }
}
