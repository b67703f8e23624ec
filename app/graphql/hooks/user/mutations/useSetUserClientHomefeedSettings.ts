import { SET_USER_CLIENT_HOMEFEED_SETTINGS } from '~/graphql/gql/src/users/mutation/setUserClientHomefeedSettings'
import { changeInTurn } from '~/graphql/polyfill/inTurn'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { showClientSettings } from './showClientSettings'

/** What a member's home opens with. It shows at once, and rejects when refused. */
export function useSetUserClientHomefeedSettings({ userId }: { userId: number }) {
  const [setUserClientHomefeedSettings, { loading, error }] = useChange(
    (client, homefeedList: 'postList' | 'notificationList') =>
      changeInTurn(
        client.cache,
        `home of ${userId}`,
        (cache) => showClientSettings(cache, { homefeedList }, userId),
        async () => {
          const settings = await sendChange(client, SET_USER_CLIENT_HOMEFEED_SETTINGS, {
            input: { userId, homefeedList },
          })
          showClientSettings(client.cache, settings, userId)
          return settings
        },
      ),
  )
  return { setUserClientHomefeedSettings, loading, error }
}
