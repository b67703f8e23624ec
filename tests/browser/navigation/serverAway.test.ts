/*
 * Stops the server under an open page, changes a setting meanwhile and expects the page to catch
 * up without a reload. The page's clock is a fake one, so the 20 seconds needn't be waited for.
 */
import { expect } from 'vitest'
import { openAs } from '../member'
import { watchReloads } from '../page'
import { expectProblems, forgiveProblems, test, UNREACHABLE } from '../test'

test('subscriptions go on by themselves after the server was away for 20 seconds', async ({
  page,
  problems,
  server,
}) => {
  const { tenant } = server
  await page.clock.install()
  await openAs(page, tenant, tenant.data.members[0]!, '/calendar') // nothing more to come when the server goes
  const listeners = () => tenant.events.count('appSettingsChanged')
  await expect.poll(listeners).toBe(1)
  const hasReloaded = await watchReloads(page)

  await server.stop()
  await expect.poll(listeners).toBe(0)
  tenant.changeSettings({ app_name: 'Renamed meanwhile' })
  // Goes in steps of a second, which leaves room for real network failures between the timers.
  for (let second = 0; second < 20; second++) await page.clock.runFor(1000)
  await server.restart()
  await page.clock.fastForward(20_000) // to the next try

  await expect.poll(() => page.title(), { timeout: 20_000 }).toBe('Renamed meanwhile')
  await expect.poll(listeners).toBe(1)
  // A second change proves that the subscription itself is back, and not just that the title was
  // fetched once.
  tenant.changeSettings({ app_name: 'Back again' })
  await expect.poll(() => page.title()).toBe('Back again')
  expect(await hasReloaded()).toBe(false)
  forgiveProblems(problems, UNREACHABLE)
  await expectProblems(problems, /WebSocket connection .* failed/)
})
