/*
 * Sends a query with the REST directive through `restLink` to a test tenant that listens on a real
 * address, and checks both the request that arrives and the answer or error that comes back.
 */
import { ApolloClient, gql, InMemoryCache } from '@apollo/client'
import { setMainDomain } from 'kits/session-native/mainDomain'
import { listen } from 'tenant/src/listen'
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest'
import { restLink } from './restLink'

let server: Awaited<ReturnType<typeof listen>>
beforeAll(async () => {
  server = await listen('dist')
})
afterAll(() => server.stop())
// The link reads the main domain at each request, so it is enough to set it before a test asks.
beforeEach(() => void setMainDomain(server.url))

const PATH = '/auth_servers/1/login.json'
const query = gql`
  query Servers($name: String) {
    servers(name: $name) @rest(type: "Servers", path: "${PATH}?usercheck={args.name}") {
      auth_servers
    }
  }
`
/**
 * The name holds `&` and `=`, which would split the query string into further parameters if they
 * were not encoded.
 */
const ask = () =>
  new ApolloClient({ cache: new InMemoryCache(), link: restLink }).query({ query, variables: { name: 'a&b=c' } })

test('a document with the REST directive is answered from the main domain', async () => {
  const { data } = await ask()
  expect(data).toMatchObject({ servers: { __typename: 'Servers', auth_servers: [{ type: 'local' }] } })
  const [request] = server.tenant.received(`GET ${PATH}`)
  expect(request).toMatchObject({ url: `${server.url}${PATH}?usercheck=a%26b%3Dc`, headers: { vv: '4' } })
})

test("the server's own words about a failure stay hidden", async () => {
  // No predefined text matches this one, so `checkFor200ErrorResponse` replaces it with the
  // general phrase.
  server.tenant.reply(`GET ${PATH}`, { body: { error: 'SQL state 42P01' }, times: 1 })
  await expect(ask()).rejects.toThrow('An error occurred while making this request')
})
