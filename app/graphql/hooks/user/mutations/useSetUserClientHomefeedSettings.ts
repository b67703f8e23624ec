import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { SET_USER_CLIENT_HOMEFEED_SETTINGS } from '~/graphql/gql/src/users/mutation/setUserClientHomefeedSettings'

export function useSetUserClientHomefeedSettings({ userId }: { userId: number }) {
  const [mutate, { loading, error }] = useMutation(SET_USER_CLIENT_HOMEFEED_SETTINGS)
  const setUserClientHomefeedSettings = useCallback(
    (homefeedList: 'postList' | 'notificationList') => mutate({ variables: { input: { userId, homefeedList } } }),
    [mutate, userId],
  )
  return { setUserClientHomefeedSettings, loading, error }
}
