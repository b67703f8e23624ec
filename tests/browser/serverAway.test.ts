import { expect } from 'vitest'
import { signIn, watchReloads } from './page'
import { expectProblems, forgiveProblems, test, UNREACHABLE } from './test'

test('subscriptions go on by themselves after the server was away for 20 seconds', async ({
  page,
  look,
  problems,
  server,
}) => {
  const { tenant } = server
  await page.goto('/calendar') // nothing more to come when the server goes
  await signIn(page, look, tenant.data.members[0]!)
  const listeners = () => tenant.events.count('appSettingsChanged')
  await expect.poll(listeners).toBe(1)
  const hasReloaded = await watchReloads(page)

  await server.stop()
  await expect.poll(listeners).toBe(0)
  tenant.changeSettings({ app_name: 'Renamed meanwhile' })
  await page.waitForTimeout(20_000)
  await server.restart()

  await expect.poll(() => page.title(), { timeout: 20_000 }).toBe('Renamed meanwhile')
  await expect.poll(listeners).toBe(1)
  tenant.changeSettings({ app_name: 'Back again' })
  await expect.poll(() => page.title()).toBe('Back again')
  expect(await hasReloaded()).toBe(false)
  forgiveProblems(problems, UNREACHABLE)
  await expectProblems(problems, /WebSocket connection .* failed/)
})
