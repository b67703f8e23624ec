/*
 * Sends GraphQL reads through the retry link and the link for questions asked ahead to a scripted
 * server, then checks how each read ends and how many requests it took. Each client has its own
 * list of replies, used up in order, and fake timers let the pause before a second try pass at
 * once.
 */
import { ApolloClient, ApolloLink, ServerError } from '@apollo/client'
import { type Observable, of, throwError } from 'rxjs'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { GET_FORM } from '~/graphql/gql/src/forms/query/getForm'
import { aheadLink, askAhead, forgetAhead } from './askAhead'
import { createCache } from './createCache'
import { serversWord } from './freshRecordLink'
import { secondTry, secondTryLink } from './secondTryLink'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  forgetAhead()
  vi.useRealTimers()
})

const question = { query: GET_FORM, variables: { formId: 1 } }
const held = { getForm: null }
type Reply = () => Observable<ApolloLink.Result>
const answer: Reply = () => of({ data: held })
const lose: Reply = () => throwError(() => new TypeError('Failed to fetch'))
const fail: Reply = () =>
  throwError(() => new ServerError('Bad gateway', { response: new Response(null, { status: 502 }), bodyText: '' }))
const refuse: Reply = () => of({ data: null, errors: [{ message: 'Not for you', path: ['getForm'] }] })

function connect(...replies: Reply[]) {
  // Each request takes the next reply, and `answer` serves once they run out: [lose] means one
  // failure, then success, so two calls.
  const server = vi.fn(() => (replies.shift() ?? answer)())
  const link = ApolloLink.from([secondTryLink, aheadLink, new ApolloLink(server)])
  return { server, client: new ApolloClient({ cache: createCache(), link }) }
}

test.each([
  ['a lost answer is asked for once more', secondTry, [lose], 'answered', 2],
  ['so is one that only the server can give', { ...secondTry, ...serversWord }, [lose], 'answered', 2],
  ['the second failure counts', secondTry, [lose, lose], 'TypeError: Failed to fetch', 2],
  ['a server in trouble is asked twice', secondTry, [fail, fail], 'ServerError: Bad gateway', 2],
  ['a refusal counts at once', secondTry, [refuse], 'CombinedGraphQLErrors: Not for you', 1],
  ['no other read is repeated', {}, [lose], 'TypeError: Failed to fetch', 1],
])('%s, whatever the cache holds', async (_, context, replies, outcome, asked) => {
  for (const isHeld of [false, true]) {
    // The spread gives each round a fresh copy of the replies, so what `shift` takes in the first
    // is there again in the second.
    const { client, server } = connect(...replies)
    if (isHeld) client.writeQuery({ ...question, data: held })
    const read = client.query({ ...question, context, fetchPolicy: 'network-only' }).then(() => 'answered', String)
    // Awaiting the read before the timers run would hang, as the link's 1000 ms pass by fake time
    // alone.
    await vi.runAllTimersAsync()
    expect([await read, server.mock.calls.length]).toEqual([outcome, asked])
  }
})

test('what was asked ahead in vain is asked twice in all', async () => {
  const { client, server } = connect(lose, lose)
  askAhead(client, question.query, question.variables, { isTriedAgain: true })
  // Ten ms are far short of the link's pause of 1000. A third request would get `answer` and
  // succeed, so it would show in both the outcome and the count.
  await vi.advanceTimersByTimeAsync(10)
  const read = client.query({ ...question, context: secondTry }).catch(String)
  await vi.runAllTimersAsync()
  expect([await read, server.mock.calls.length]).toEqual(['TypeError: Failed to fetch', 2])
})
