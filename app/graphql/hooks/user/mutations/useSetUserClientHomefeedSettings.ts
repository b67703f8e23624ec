import { SET_USER_CLIENT_HOMEFEED_SETTINGS } from '~/graphql/gql/src/users/mutation/setUserClientHomefeedSettings'
import { GET_USER_CLIENT_SETTING } from '~/graphql/gql/src/users/query/getUserClientSetting'
import { changeInTurn } from '~/graphql/polyfill/inTurn'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

/** What a member's home opens with. It shows at once, and rejects when refused. */
export function useSetUserClientHomefeedSettings({ userId }: { userId: number }) {
  const [setUserClientHomefeedSettings, { loading, error }] = useChange(
    (client, homefeedList: 'postList' | 'notificationList') =>
      changeInTurn(
        client.cache,
        `home of ${userId}`,
        (cache) =>
          void cache.updateQuery({ query: GET_USER_CLIENT_SETTING, variables: { userId } }, (answer) => {
            const settings = answer?.getUserClientSettings
            return settings && { getUserClientSettings: { ...settings, homefeedList } }
          }),
        () => sendChange(client, SET_USER_CLIENT_HOMEFEED_SETTINGS, { input: { userId, homefeedList } }),
      ),
  )
  return { setUserClientHomefeedSettings, loading, error }
}
