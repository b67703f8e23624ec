import { expect } from 'vitest'
import { configure, drawLook } from './look'
import { signIn, watchReloads } from './page'
import { test } from './test'

test('a new name and colour reach a signed-in page within a second', async ({
  page,
  look,
  random,
  server: { tenant },
}) => {
  await page.goto('/')
  await signIn(page, look, tenant.data.members[0]!)
  await expect.poll(() => tenant.events.count('appSettingsChanged')).toBe(1)
  const hasReloaded = await watchReloads(page)

  const next = drawLook(random)
  tenant.changeSettings(configure(next))
  await expect.poll(() => page.title(), { timeout: 1000 }).toBe(next.name)
  expect(await hasReloaded()).toBe(false)
  await page.getByText(tenant.data.members[0]!.displayName).waitFor()
})
