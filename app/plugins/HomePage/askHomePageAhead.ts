import type { ApolloClient } from '@apollo/client'
import { preloadFor } from 'kits/loaders/preloadFor'
import { askAhead } from '~/graphql/client/askAhead'
import { GET_PLUGINS } from '~/graphql/gql/src/plugins/query/getPlugins'
import { GET_POST_LIST } from '~/graphql/gql/src/posts/query/getPostList'
import { PluginType } from '~/graphql/hooks/plugins/PluginType'
import { postListInput } from '~/graphql/hooks/posts/query/usePostList'
import { HomePageComponentType, type HomePageLayout } from './HomePageLayout'

/** Sends for what the home page is made of. The plugins name it, once they have come. */
export async function askHomePageAhead(client: ApolloClient) {
  preloadFor('texts')
  const { data } = await client.query({ query: GET_PLUGINS })
  const plugin = data?.getPlugins?.find(({ type }) => type === PluginType.HomePage)
  const { isNewDesign, content = [] }: HomePageLayout = plugin?.typeSpecificProps ?? {}
  if (isNewDesign) preloadFor('homePage')
  if (isNewDesign && content.some(({ type }) => type === HomePageComponentType.featuredPosts))
    askAhead(client, GET_POST_LIST, { input: postListInput({ type: 'featuredPosts' }) })
}
