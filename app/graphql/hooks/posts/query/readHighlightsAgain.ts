import type { ApolloClient, StoreObject } from '@apollo/client'
import type { GetPostListQueryVariables } from '~/graphql/gql/generated'
import { GET_HOMEFEED_HIGHLIGHTS } from '~/graphql/gql/src/posts/query/getHomefeedHighlights'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { untilAnswered } from '~/graphql/polyfill/untilAnswered'

/** What the home feed on screen was asked for with. */
const inputOfFeed = (client: ApolloClient) =>
  [...client.getObservableQueries()]
    .filter(({ queryName }) => queryName === 'GetPostList') // the document itself would come into screens without a list
    .map(({ variables }) => (variables as GetPostListQueryVariables).input)
    .find(({ type }) => type === 'home')

async function read(client: ApolloClient) {
  const input = inputOfFeed(client)
  if (!input) return
  const question = { query: GET_HOMEFEED_HIGHLIGHTS, variables: { input } }
  const { data } = await readAnew(client, { ...question, fetchPolicy: 'no-cache' })
  if (!data?.getPostList) return
  const { homefeedHighlights } = data.getPostList
  // They are the same above all that the feed is narrowed to.
  client.cache.modify<{ getPostList: StoreObject }>({
    fields: {
      getPostList: (feed, { storeFieldName }) =>
        storeFieldName.includes('"type":"home"') ? { ...feed, homefeedHighlights } : feed,
    },
  })
}

/** The clients that are reading, and whether something has changed since they asked. */
const reading = new WeakMap<ApolloClient, boolean>()

/**
 * Has the numbers above the home feed, such as "4 open tasks", follow what its reader has done beside it; rows and pages
 * stay. Nothing is asked where no home feed is on screen. There is one read at a time, so that no older answer comes last.
 */
export async function readHighlightsAgain(client: ApolloClient) {
  if (reading.has(client)) return void reading.set(client, true)
  do {
    reading.set(client, false)
    await untilAnswered(() => read(client)).catch(() => {}) // after a refusal the numbers stay
  } while (reading.get(client))
  reading.delete(client)
}
