import type { ApolloClient } from '@apollo/client'
import type { AppHistory } from 'kits/router/history'
import { askAhead } from '~/graphql/client/askAhead'
import { GET_MY_MENU } from '~/graphql/gql/src/menu/query/getMyMenu'
import { GET_PERSONAL_HOMEFEED_APPS } from '~/graphql/gql/src/plugins/query/getPersonalHomefeedApps'
import { GET_PLUGINS } from '~/graphql/gql/src/plugins/query/getPlugins'
import { GET_POST_LIST } from '~/graphql/gql/src/posts/query/getPostList'
import { GET_SHOW_HIDE_SETTINGS } from '~/graphql/gql/src/settings/query/getShowHideSettings'
import { GET_USER } from '~/graphql/gql/src/users/query/getUser'
import { GET_USER_CLIENT_SETTING } from '~/graphql/gql/src/users/query/getUserClientSetting'
import { postListInput } from '~/graphql/hooks/posts/query/usePostList'
import { routes } from '~/navigation/routes'

const feedPaths: string[] = [routes.home, routes.explicitHome, routes.homePosts, routes.posts]

/** Whether the client is opened at the whole home feed: a query may narrow it. */
export const isAtFeed = ({ pathname, search }: AppHistory['location']) => feedPaths.includes(pathname) && !search

/** Sends what the home feed waits for. */
export function askFeedAhead(client: ApolloClient) {
  const input = postListInput({ type: 'home', showUnread: false })
  askAhead(client, GET_POST_LIST, { input }, { isTriedAgain: true })
  askAhead(client, GET_PERSONAL_HOMEFEED_APPS, {})
}

/** Sends what a member's first screen waits for, while its code still comes or runs. */
export function askFirst(client: ApolloClient, location: AppHistory['location']) {
  if (location.pathname === routes.logout) return
  askAhead(client, GET_USER, {})
  askAhead(client, GET_SHOW_HIDE_SETTINGS, {})
  askAhead(client, GET_MY_MENU, {})
  askAhead(client, GET_PLUGINS, {})
  if (!isAtFeed(location)) return
  askAhead(client, GET_USER_CLIENT_SETTING, {})
  askFeedAhead(client)
}
