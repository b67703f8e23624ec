import { ApolloClient, ApolloLink, InMemoryCache, type WatchQueryFetchPolicy } from '@apollo/client'
import { ApolloProvider, useQuery } from '@apollo/client/react'
import { render, screen, waitFor } from '@testing-library/react'
import { setCookie } from 'kits/session-native/keyStore'
import { delay, of } from 'rxjs'
import { expect, test } from 'vitest'
import { announceReturn } from '~/graphql/client/websocket/transports'
import { GET_DEFAULT_LANGUAGE } from '~/graphql/gql/src/settings/query/getDefaultLanguage'
import { carryOver } from './carryOver'

const clientOf = (getDefaultLanguage: string) =>
  new ApolloClient({
    cache: new InMemoryCache(),
    link: new ApolloLink(() => of({ data: { getDefaultLanguage } }).pipe(delay(10))),
  })

function Screen({ fetchPolicy, shown }: { fetchPolicy: WatchQueryFetchPolicy; shown: Set<unknown> }) {
  const { loading, data } = useQuery(GET_DEFAULT_LANGUAGE, { fetchPolicy })
  const text = loading ? 'loading' : String(data?.getDefaultLanguage)
  shown.add(text)
  return text
}

test.each([
  ['what a member sees stays until the new client has its own', 'key', 'cache-first', ['old', 'new']],
  ['what always comes from the server stays until it is asked for again', 'key', 'network-only', ['old']],
  ['nothing of a member who has signed out reaches the new client', '', 'cache-first', ['loading', 'new']],
] as const)('%s', async (_, key, fetchPolicy, expected) => {
  setCookie('session_key', key)
  setCookie('shared_key', key)
  const [before, after] = [clientOf('old'), clientOf('new')]
  const shown = new Set()
  const draw = (client: ApolloClient) => (
    <ApolloProvider client={client}>
      <Screen fetchPolicy={fetchPolicy} shown={shown} />
    </ApolloProvider>
  )
  const { rerender } = render(draw(before))
  await screen.findByText('old')
  shown.clear()
  carryOver(before, after)
  rerender(draw(after))
  after.prioritizeCacheValues = false
  announceReturn()
  announceReturn.flush()
  await waitFor(() => expect(after.readQuery({ query: GET_DEFAULT_LANGUAGE })?.getDefaultLanguage).toBe('new'))
  await screen.findByText(expected.at(-1)!)
  expect([...shown]).toEqual(expected)
})
