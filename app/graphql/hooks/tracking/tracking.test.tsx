/*
 * Runs the reporting of watched films against a simulated tenant, from single positions to ends
 * that outlive a reload. The tests count what was sent and make `tenant.execute` fail to play an
 * outage. The last one mounts a second screen on the same tenant, where ends that were kept are
 * reported again.
 */
import { ServerError } from '@apollo/client'
import { act } from '@testing-library/react'
import { setCookie } from 'kits/session-native/keyStore'
import { complete } from 'tenant/src/resolvers/attachments/requirements'
import { createTenant } from 'tenant/src/tenant'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test, vi } from 'vitest'
import { usePost } from '~/graphql/hooks/posts/query/usePost'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { useUnsentFilmEnds } from './mutations/useUnsentFilmEnds'
import { useTrackUserVideoViewTime } from './trackingHooksIndex'

test('a watched video is reported with its position, but for its start and end', async () => {
  const { latest, sent, tenant } = renderHookWithTenant(() => useTrackUserVideoViewTime({ atomId: 5 }))
  tenant.reply('TrackUserVideoViewTime', { error: 'Nobody hears of it' })
  // Zero and NaN are falsy, so they go out without `secondsWatched`, just like the end. The end
  // sends no position before it here, as the last one was NaN.
  for (const seconds of [0, 12.5, Number.NaN, undefined]) act(() => void latest().trackUserVideoViewTime(seconds))
  const atOneEnd = { TrackUserVideoViewTime: { input: { atomId: 5 } } }
  const inside = { TrackUserVideoViewTime: { input: { atomId: 5, secondsWatched: 12.5 } } }
  await expect.poll(() => sent).toEqual([atOneEnd, inside, atOneEnd, atOneEnd])
})

test('the end of a video is told once there is a connection again, a refused one no more', async () => {
  const { latest, sent, tenant } = renderHookWithTenant(() => useTrackUserVideoViewTime({ atomId: 5 }))
  vi.useFakeTimers()
  // Only the first try fails, so the five seconds in `tell` must leave room for the next one.
  vi.spyOn(tenant, 'execute').mockRejectedValueOnce(new TypeError('Failed to fetch'))
  const tell = async () => {
    const isTold = latest().trackUserVideoViewTime()
    await vi.advanceTimersByTimeAsync(5000)
    return isTold
  }
  expect(await tell()).toBe(true)
  tenant.reply('TrackUserVideoViewTime', { error: 'Not for you' })
  expect(await tell()).toBe(false)
  // Two tries for the first end and one for the second: a refusal is an answer and isn't repeated.
  expect(sent).toHaveLength(3)
})

const lineFailure = new TypeError('Failed to fetch')
const ofProxy = new ServerError('Forbidden', { response: new Response(null, { status: 403 }), bodyText: '<html>' })

test.each([
  ['once the line is back', lineFailure, false],
  ['after a reload without a line', lineFailure, true],
  ['at the next start, after a proxy has refused the report', ofProxy, true],
])('a film whose end didn’t reach the server counts as seen %s', async (_, failure, isKept) => {
  const [EVA, TRAINING, KNOTS, COURSE] = [5, 804, 22, 23]
  const tenant = createTenant()
  complete(tenant.data, COURSE, EVA)
  const setting = { tenant, userId: EVA }
  const { latest, unmount } = renderHookWithTenant(
    () => ({ member: useUser().data, ...useTrackUserVideoViewTime({ atomId: KNOTS }) }),
    setting,
  )
  // `reportEnd` takes the member's id from the cache to file the unsent end under it, so the user
  // must be loaded first.
  await expect.poll(() => latest().member).toBeTruthy()
  const report = latest().trackUserVideoViewTime
  await report(40)
  const outage = vi.spyOn(tenant, 'execute').mockRejectedValue(failure)
  // This position gets no answer, so the end has to send 55.1 again before it reports itself.
  await report(55.1)
  const isTold = report()
  unmount()
  if (failure === ofProxy) expect(await isTold).toBe(false)
  else if (isKept) setCookie('session_key', 'another') // ends what would end with the page
  // The lost position accounts for one call; a second shows that the end has been tried during the
  // outage too.
  await expect.poll(() => outage.mock.calls.length).toBeGreaterThan(1)
  outage.mockRestore()
  expect(await isTold).toBe(!isKept)

  const next = renderHookWithTenant(() => {
    useUnsentFilmEnds()
    return usePost({ postId: TRAINING }).data
  }, setting)
  await expect.poll(() => next.latest()).toMatchObject({ requirementsMet: true })
  // A kept end goes out as two reports, the position 55.1 and then the end. One that was delivered
  // before is no longer kept, so nothing is sent.
  expect(next.sent.filter((each) => 'TrackUserVideoViewTime' in each)).toHaveLength(isKept ? 2 : 0)
})
