import { administratorOf, openAs } from '../member'
import { endSession, showIn, signIn } from '../page'
import { test } from '../test'

test('x', { timeout: 120_000 }, async ({ page, look, problems, server: { tenant } }) => {
  const admin = administratorOf(tenant)
  tenant.data.rooms[0]!.ownerIds = [admin.id]
  const press = (name: string) => page.getByRole('button', { name, exact: true }).first().click()
  await openAs(page, tenant, admin, '/rooms/1')
  await press('Room settings')
  await page.getByRole('textbox', { name: 'Room name', exact: true }).fill('xx')
  await endSession(tenant, look, admin, page)
  await signIn(page, look, admin)
  await page.goto(`/rooms/1/members/${admin.id}`)
  await press('Edit')
  await page.getByRole('textbox', { name: 'Last name' }).fill('yyy')
  await endSession(tenant, look, admin, page)
  await signIn(page, look, admin)
  await page.locator('.toast-container').getByRole('link').first().waitFor()
  for (const mode of ['light', 'dark'] as const) {
    await showIn(page, tenant, mode)
    await page.setViewportSize({ width: 1440, height: 900 })
    await page.waitForTimeout(500)
    await page.screenshot({ path: `/tmp/s-${mode}-wide.png` })
    await page.setViewportSize({ width: 390, height: 800 })
    await page.waitForTimeout(500)
    await page.screenshot({ path: `/tmp/s-${mode}-small.png` })
  }
  await page.locator('.toast-container').getByRole('button').first().click()
  await page.waitForTimeout(500)
  await page.screenshot({ path: `/tmp/s-drop.png` })
  problems.splice(0)
})
