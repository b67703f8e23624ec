import { ApolloClient, ApolloLink, type DocumentNode, Observable, ServerError } from '@apollo/client'
import { print } from 'graphql'
import { createTenant } from 'tenant/src/tenant'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createCache } from '~/graphql/client/createCache'
import { freshRecordLink, serversWord } from '~/graphql/client/freshRecordLink'
import { secondTry, secondTryLink } from '~/graphql/client/secondTryLink'
import { DISABLE_NEWSLETTER } from '~/graphql/gql/src/newsletters/mutation/disableNewsletter'
import { GET_ALL_NEWSLETTERS } from '~/graphql/gql/src/newsletters/query/getAllNewsletters'
import { CREATE_POST_DRAFT } from '~/graphql/gql/src/posts/mutation/createPostDraft'
import { GET_SUBSCRIPTIONS } from '~/graphql/gql/src/subscriptions/query/getSubscriptions'
import { UPDATE_USER_ACTIVITY } from '~/graphql/gql/src/users/mutation/updateUserActivity'
import { GET_USER } from '~/graphql/gql/src/users/query/getUser'
import { readAfterLoss } from './readAfterLoss'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/** A screen with two questions of its own, in a frame with another one. Its server can go on behind a gateway that fails. */
async function openScreen() {
  const tenant = createTenant()
  const asked: string[] = []
  const server = { isCutOff: false }
  const gateway = new ApolloLink(
    ({ query, variables, operationName = '' }) =>
      new Observable((observer) => {
        asked.push(operationName)
        const isRead = operationName.startsWith('Get')
        const failure = new ServerError('Bad gateway', { response: new Response(null, { status: 502 }), bodyText: '' })
        void (async () => {
          const answer =
            server.isCutOff && isRead ? undefined : await tenant.execute({ query: print(query), variables }, 3)
          if (!answer || server.isCutOff) return observer.error(failure)
          observer.next(answer as ApolloLink.Result)
          observer.complete()
        })()
      }),
  )
  const client = new ApolloClient({
    cache: createCache(),
    link: ApolloLink.from([secondTryLink, freshRecordLink, gateway]),
  })
  const leave = readAfterLoss(client)
  const shown: Record<string, unknown> = {}
  const show = (query: DocumentNode, options: Partial<ApolloClient.WatchQueryOptions>) =>
    client.watchQuery({ query, ...options }).subscribe(({ data }) => Object.assign(shown, data))
  show(GET_USER, {})
  show(GET_ALL_NEWSLETTERS, { fetchPolicy: 'cache-and-network', context: secondTry })
  show(GET_SUBSCRIPTIONS, { variables: { input: { userId: 3 } }, fetchPolicy: 'no-cache', context: serversWord })
  await vi.advanceTimersByTimeAsync(1000)
  asked.length = 0
  const statuses = () => (shown.getAllNewsletters as { status: string }[]).slice(0, 2).map(({ status }) => status)
  return { client, server, asked, statuses, leave }
}

test('a server in trouble is asked one thing at a time, in growing pauses, then all that the screen has asked', async () => {
  const { client, server, asked, statuses, leave } = await openScreen()
  server.isCutOff = true
  for (const newsletterId of [1, 2])
    await expect(client.mutate({ mutation: DISABLE_NEWSLETTER, variables: { newsletterId } })).rejects.toThrow()
  await vi.advanceTimersByTimeAsync(60_000)
  const changes = asked.filter((name) => name === 'DisableNewsletter')
  expect(changes).toHaveLength(2)
  expect(asked.length).toBeGreaterThan(6)
  expect(asked.length).toBeLessThan(20)
  server.isCutOff = false
  asked.length = 0
  await vi.advanceTimersByTimeAsync(30_000)
  expect(statuses()).toEqual(['inactive', 'inactive'])
  const count = (name: string) => asked.filter((each) => each === name).length
  expect([count('GetAllNewsletters'), count('GetSubscriptions'), count('GetMySettings')]).toEqual([1, 2, 0])
  leave()
})

test.each([
  [UPDATE_USER_ACTIVITY, { appId: 1, userId: 3, input: { action: 'open' } }],
  [CREATE_POST_DRAFT, { input: { folderId: 1, content: '{"title":"Begun"}' } }],
] as [DocumentNode, object][])(
  'what the page sends by itself has nothing read again: %#',
  async (mutation, variables) => {
    const { client, server, asked, leave } = await openScreen()
    server.isCutOff = true
    await expect(client.mutate({ mutation, variables })).rejects.toThrow()
    server.isCutOff = false
    await vi.advanceTimersByTimeAsync(60_000)
    expect(asked).toHaveLength(1)
    leave()
  },
)
