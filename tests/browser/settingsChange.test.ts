/*
 * Changes the tenant's name and colour while a signed-in page is open, and expects title and
 * button to follow within a second without a reload.
 */
import { expect } from 'vitest'
import { configure, drawLook, rgb } from './look'
import { backgroundOf, watchReloads } from './page'
import { test } from './test'
import { openWorkbench } from './workbench'

test('a new name and colour reach a signed-in page within a second', async ({
  page,
  look,
  random,
  server: { tenant },
}) => {
  await openWorkbench(page, look, tenant, 'theme')
  const button = page.getByRole('button', { name: 'Save theme' })
  const shown = async () => [await page.title(), await backgroundOf(button)]
  await expect.poll(shown).toEqual([look.name, rgb(look.color)])
  // The change is announced once, so the page has to be listening before it is made.
  await expect.poll(() => tenant.events.count('appSettingsChanged')).toBe(1)
  const hasReloaded = await watchReloads(page)

  const next = drawLook(random)
  tenant.changeSettings(configure(next))
  await expect.poll(shown, { timeout: 1000 }).toEqual([next.name, rgb(next.color)])
  expect(await hasReloaded()).toBe(false)
})
