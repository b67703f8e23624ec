/*
 * Runs `keepSubscriptions` inside a real Apollo client over a fake server, to see when a refused
 * subscription is asked again and when it ends. Each try adds a subject to `asked`, so the length
 * of that list counts the tries, and `observed` tells whether one is still listened to. What the
 * reader gets goes to `heard`. Fake timers drive the pauses, so they must be in place before
 * `listen` is called.
 */
import { ApolloClient, ApolloLink, CombinedGraphQLErrors, gql, InMemoryCache } from '@apollo/client'
import { clearSessionKeys, setCookie } from 'kits/session-native/keyStore'
import { Subject } from 'rxjs'
import { beforeEach, expect, test, vi } from 'vitest'
import { keepSubscriptions } from './keepSubscriptions'
import { onReconnect } from './websocket/transports'

const subscription = gql`subscription { news }`
/**
 * Without a code that marks the session as dead, `errors` below counts as a refusal worth another
 * try, while `deadSession` ends the subscription.
 */
const event = (news: string): ApolloLink.Result => ({ data: { news } })
const errors = [{ message: 'Too busy' }]
const deadSession = [{ message: 'Not signed in', extensions: { code: 'UNAUTHENTICATED' } }]

/** Each time that a server was asked for news, the latest last. */
let asked: Subject<ApolloLink.Result>[]
const server = () =>
  new ApolloLink(() => {
    const news = new Subject<ApolloLink.Result>()
    asked.push(news)
    return news
  })
const heard = vi.fn()
const listen = () =>
  new ApolloClient({ cache: new InMemoryCache(), link: keepSubscriptions(server()) })
    .subscribe({ query: subscription })
    .subscribe({ next: ({ data, error }) => heard(data ?? error?.message), complete: () => heard('end') })

/**
 * The default is worked out at each call, so it means the latest try, not the first.
 */
const fail = (news = asked.at(-1)!) => news.error(new CombinedGraphQLErrors({ errors }))
const refuseByLastResult = (news = asked.at(-1)!) => {
  news.next({ errors })
  news.complete()
}

beforeEach(() => {
  vi.useFakeTimers()
  asked = []
  heard.mockReset()
})

test.each([fail, refuseByLastResult])(
  '%o is followed by another try, and by all that was missed meanwhile',
  (refuse) => {
    // Stands for the reader's way to catch up: it runs once a repeated try has held for
    // `TAKEN_AFTER`, 1000 ms.
    const loadAnew = vi.fn()
    const stop = onReconnect(loadAnew)
    const reader = listen()
    for (const times of [1, 2]) {
      refuse()
      expect(asked).toHaveLength(times)
      // Long enough for the pause to pass, but too short for the new try to hold for a second as
      // well, so `loadAnew` is still uncalled after the loop.
      vi.advanceTimersByTime(1300)
      expect(asked).toHaveLength(times + 1)
    }
    expect(loadAnew).not.toHaveBeenCalled()
    vi.advanceTimersByTime(2000)
    expect(loadAnew).toHaveBeenCalledOnce()
    asked.at(-1)!.next(event('A cake'))
    expect(heard.mock.calls).toEqual([['Too busy'], ['Too busy'], [{ news: 'A cake' }]])

    // Leaves a retry waiting, which unsubscribing has to clear.
    refuse()
    reader.unsubscribe()
    expect(vi.getTimerCount()).toBe(0)
    stop()
  },
)

test('a server that refuses for good is asked less and less often, also when it first seems to agree', () => {
  const reader = listen()
  for (let hour = 0; hour < 2; hour++) {
    const before = asked.length
    for (let second = 0; second < 3600; second++) {
      vi.advanceTimersByTime(1000)
      // A try may hold for some seconds before it fails. That is more than `TAKEN_AFTER` but less
      // than the minute after which pauses start small again, so they keep growing. While a pause
      // runs nobody observes the last subject, and there is nothing to refuse.
      if (second % 5 === 0 && asked.at(-1)!.observed) fail()
    }
    // With pauses of up to 300 seconds, an hour has room for about 12 tries; the first hour has
    // more, as its pauses start small.
    expect(asked.length - before).toBeLessThan(hour ? 30 : 50)
    expect(asked.length - before).toBeGreaterThan(10)
  }
  reader.unsubscribe()
})

test('who signs in next has no part in what the last member was told', () => {
  setCookie('session_key', 'first')
  setCookie('shared_key', 'first')
  listen()
  // With `true` the running subscription moves over: the first server is left and the second one
  // asked.
  keepSubscriptions(server(), true)
  expect(asked.map(({ observed }) => observed)).toEqual([false, true])
  clearSessionKeys()
  // The session key now differs from the one the subscription began with, so it completes before
  // the third server is asked, and `asked` stays at two.
  keepSubscriptions(server(), true)
  expect(asked.map(({ observed }) => observed)).toEqual([false, false])
  expect(heard.mock.calls).toEqual([['end']])
})

test.each<[string, (news: Subject<ApolloLink.Result>) => void]>([
  ['the server has nothing more to tell', (news) => news.complete()],
  ['the session is dead', (news) => news.error(new CombinedGraphQLErrors({ errors: deadSession }))],
  [
    'a last result says so',
    (news) => {
      news.next({ errors: deadSession })
      news.complete()
    },
  ],
])('it ends when %s', (_, end) => {
  listen()
  end(asked[0]!)
  // An hour outlasts the longest pause of five minutes, so a retry still waiting would show up in
  // `asked`.
  vi.advanceTimersByTime(3_600_000)
  expect(asked).toHaveLength(1)
  expect(heard).toHaveBeenLastCalledWith('end')
})
