import { useApolloClient } from '@apollo/client/react'
import { useHistory } from 'kits/router/AppRouter'
import { useEffect, useEffectEvent, useState } from 'react'
import { guessTimezone } from '~/_helpers/time/guessTimezone'
import { askAhead } from '~/graphql/client/askAhead'
import { GET_PERSONAL_HOMEFEED_APPS } from '~/graphql/gql/src/plugins/query/getPersonalHomefeedApps'
import { GET_POST_LIST } from '~/graphql/gql/src/posts/query/getPostList'
import { GET_USER_CLIENT_SETTING } from '~/graphql/gql/src/users/query/getUserClientSetting'
import { postListInput } from '~/graphql/hooks/posts/query/usePostList'
import { routes } from '~/navigation/routes'

const feedPaths: string[] = [routes.home, routes.explicitHome, routes.homePosts, routes.posts]

/**
 * Sends what the home feed waits for beside what the frame waits for, when the client is opened there. Returns whether the
 * member's settings for it are still to come.
 */
export function useAskHomeAhead() {
  const client = useApolloClient()
  const history = useHistory()
  const [isAsking, setAsking] = useState(true)
  const ask = useEffectEvent(() => {
    const { pathname, search } = history.location
    if (!feedPaths.includes(pathname) || search) return setAsking(false) // a query may narrow the feed
    const settings = client.query({ query: GET_USER_CLIENT_SETTING })
    settings.catch(() => {}).finally(() => setAsking(false)) // asked again by who needs them
    askAhead(client, GET_POST_LIST, { input: postListInput({ type: 'home', showUnread: false }) })
    askAhead(client, GET_PERSONAL_HOMEFEED_APPS, {})
    setTimeout(guessTimezone) // the first date of a page takes long, and here it waits anyway
  })
  // Only once: after a change of client, the list itself asks when its news have come back.
  useEffect(() => ask(), [])
  return isAsking
}
