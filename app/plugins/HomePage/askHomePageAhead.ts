import type { ApolloClient } from '@apollo/client'
import { preloadFor } from 'kits/loaders/preloadFor'
import { askAhead } from '~/graphql/client/askAhead'
import { GET_PLUGINS } from '~/graphql/gql/src/plugins/query/getPlugins'
import { GET_POST_LIST } from '~/graphql/gql/src/posts/query/getPostList'
import { PluginType } from '~/graphql/hooks/plugins/PluginType'
import { postListInput } from '~/graphql/hooks/posts/query/usePostList'
import { HomePageComponentType, type HomePageLayout } from './HomePageLayout'

/** Sends for what the composed home page is made of as soon as the plugins have come, which name it. */
export async function askHomePageAhead(client: ApolloClient) {
  const { data } = await client.query({ query: GET_PLUGINS })
  const plugin = data?.getPlugins?.find(({ type }) => type === PluginType.HomePage)
  const { isNewDesign, content = [] }: HomePageLayout = plugin?.typeSpecificProps ?? {}
  if (!isNewDesign) return
  if (content.some(({ type }) => type === HomePageComponentType.featuredPosts))
    askAhead(client, GET_POST_LIST, { input: postListInput({ type: 'featuredPosts' }) })
  preloadFor('homePage')
}
