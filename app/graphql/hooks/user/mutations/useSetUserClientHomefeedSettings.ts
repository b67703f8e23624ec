import { SET_USER_CLIENT_HOMEFEED_SETTINGS } from '~/graphql/gql/src/users/mutation/setUserClientHomefeedSettings'
import { useMutationFunction } from '~/graphql/polyfill/useMutationFunction'

export function useSetUserClientHomefeedSettings({ userId }: { userId: number }) {
  const [setUserClientHomefeedSettings, { loading, error }] = useMutationFunction(
    SET_USER_CLIENT_HOMEFEED_SETTINGS,
    (homefeedList: 'postList' | 'notificationList') => ({ variables: { input: { userId, homefeedList } } }),
  )
  return { setUserClientHomefeedSettings, loading, error }
}
