import type { ApolloClient } from '@apollo/client'
import { debounce } from 'es-toolkit'
import { askInRounds } from 'kits/react-tools/askInRounds'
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
  if (input) await readAnew(client, { query: GET_HOMEFEED_HIGHLIGHTS, variables: { input } })
}

/** In ms. One change is told in several ways: by who has made it, and by the row that shows it. */
const MOMENT = 100

const readers = new WeakMap<ApolloClient, () => void>()

/**
 * Has the numbers above the home feed, such as "4 open tasks", follow what its reader has done beside it; rows and pages
 * stay. Nothing is asked where no home feed is on screen. There is one read at a time, so that no older answer comes last.
 */
export function readHighlightsAgain(client: ApolloClient) {
  const ask = () => untilAnswered(() => read(client)).catch(() => {}) // after a refusal the numbers stay
  const readSoon = readers.get(client) ?? debounce(askInRounds(ask), MOMENT)
  readers.set(client, readSoon)
  readSoon()
}
