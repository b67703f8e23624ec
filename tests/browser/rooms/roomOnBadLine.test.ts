/*
 * Breaks one of the two reads that open a room and checks how the page gets over it. Routes in the
 * browser answer in place of the server, as often as a case needs, and note where the page was at
 * each request. A broken connection or a 502 is tried once more, and a second failure leads home
 * with the reason. A refusal or an empty answer leads there at once.
 */
import type { Page, Route } from 'playwright-core'
import { expect } from 'vitest'
import { listOf } from '../feed'
import { openAs } from '../member'
import { follow } from '../page'
import { forgiveProblems, test } from '../test'

type Fail = (route: Route) => Promise<void>
/**
 * The status stays 200 here: the refusal is in the body, as GraphQL reports errors.
 */
const refuse: Fail = (route) =>
  route.fulfill({ json: { errors: [{ message: 'Not for you', path: ['get'] }], data: null } })
/**
 * Has a null for either read, so the same answer serves both operations.
 */
const answerNothing: Fail = (route) => route.fulfill({ json: { data: { getRoom: null, getPostList: null } } })
const answer502: Fail = (route) =>
  route.fulfill({ status: 502, contentType: 'text/html', body: '<h1>Bad Gateway</h1>' })
const breakOff: Fail = (route) => route.abort('connectionreset')

const reads = ['GetRoomWithoutMembers', 'GetPostList']
const expected = /appRouter.navigate|Failed to load resource|^\[(Network|GraphQL) error]/

/** Has a room's read fail so often. Tells where it was asked for, each time, and how many skeletons showed there. */
async function breakDown(page: Page, operation: string, fail: Fail, times: number) {
  const skeletons = page.getByRole('tabpanel').getByRole('status').filter({ hasText: /\S/ })
  const asked: string[] = []
  // Routes of the round before would otherwise still answer, with their own count of failures.
  await page.unrouteAll()
  await page.route(`**/graphql?op=${operation}`, async (route) => {
    // A read without a type is taken for one of a room, so GetRoomWithoutMembers passes this check
    // too.
    const { type = 'rooms' } = route.request().postDataJSON().variables.input ?? {}
    if (type !== 'rooms') return route.continue() // home has lists, too
    // The push returns the new length, which is the number of this request. With times = 1 the
    // first gives 1 and fails, the second gives 2 and goes on to the server.
    const hasFailed = asked.push(`${new URL(page.url()).pathname}: ${await skeletons.count()}`) <= times
    await (hasFailed ? fail(route) : route.continue())
  })
  return asked
}

test.for(reads)(
  'a room opens though %s fails once, and is left for home, with the reason, when that fails again or is refused',
  async (operation, { page, problems, server: { tenant } }) => {
    const { titles } = listOf(page)
    const told = page.locator('[role=alert]:visible')
    const { failure_of_server, failure_unreachable, room_not_found } = tenant.data.languageMap
    await openAs(page, tenant, tenant.data.members[0]!)

    for (const [fail, times, reason] of [
      [answerNothing, 1, operation === 'GetPostList' ? failure_of_server : room_not_found],
      [refuse, 1, 'Not for you'],
      [answer502, 2, failure_of_server],
      [breakOff, 2, failure_unreachable],
    ] as const) {
      // The route has to stand before the room is followed, or the first read would get through.
      const asked = await breakDown(page, operation, fail, times)
      await follow(page, '/rooms/4')
      await expect.poll(() => told.allInnerTexts()).toEqual([reason])
      await expect.poll(() => new URL(page.url()).pathname).toBe('/')
      // The first request is left out, as the page may still be at home then. After one failure
      // nothing more was asked; after two there is one more request, made in the room with one
      // skeleton showing.
      expect(asked.slice(1)).toEqual(times > 1 ? ['/rooms/4: 1'] : [])
      // Closed before the next round, which expects its own reason to be the only one on show.
      await told.getByRole('button').click()
      await told.waitFor({ state: 'detached' })
    }
    for (const [fail, path] of [
      [answer502, '/rooms/4'],
      [breakOff, '/rooms/1'],
    ] as const) {
      const asked = await breakDown(page, operation, fail, 1)
      await follow(page, path)
      // The second request goes through. It is made from the room's address with a skeleton in
      // view, so the reader has not been sent away in between.
      await expect.poll(() => asked[1]).toBe(`${path}: 1`)
      await expect.poll(titles).not.toEqual([])
      expect([await told.count(), new URL(page.url()).pathname]).toEqual([0, path])
    }
    forgiveProblems(problems, expected)
  },
)

test.for(reads)(
  'who leaves a room before %s runs once more is left alone',
  async (operation, { page, problems, server: { tenant } }) => {
    await openAs(page, tenant, tenant.data.members[0]!, '/calendar')
    // Two failures are set up: if the second try still counted after he has left, it would take
    // him home.
    await breakDown(page, operation, answer502, 2)
    await follow(page, '/rooms/4')
    // The first failure must have happened before he leaves, so that he goes while the second try
    // is due.
    await expect.poll(() => problems.some((problem) => problem.startsWith('[Network error]'))).toBe(true)
    await follow(page, '/calendar')
    await page.waitForTimeout(1500) // by then it would have failed again
    expect(new URL(page.url()).pathname).toBe('/calendar')
    forgiveProblems(problems, expected)
  },
)
