/*
 * Scrolls a list of 65 members through its pages, counting the requests the server receives, then
 * reloads it by pulling and drags the edge of its box. A page holds 20 members, and one request is
 * made to fail on the way. The count of requests runs on through the steps, so their order
 * matters.
 */
import { expect } from 'vitest'
import { pullDown } from '../page'
import { expectProblems, test } from '../test'
import { openWorkbench } from '../workbench'

test('a list pages to its end, reloads when pulled, and keeps the limits of its box', async ({
  page,
  problems,
  server: { tenant },
}) => {
  const { members } = tenant.data
  members.length = 65
  await openWorkbench(page, tenant, 'scrolling')

  const panel = page.getByRole('tabpanel')
  const names = () => panel.locator('[data-member]').allTextContents()
  const expected = () => members.map(({ displayName }) => displayName)
  const asked = () => tenant.received('SearchWithPagination').length
  await expect.poll(names).toEqual(expected().slice(0, 20))
  expect(asked(), 'pages asked for before anybody scrolled').toBe(1)

  const header = page.getByText('Shown at the top')
  await panel.hover()
  const recover = tenant.reply('SearchWithPagination', { error: 'Not today' })
  await page.mouse.wheel(0, 10_000)
  await expectProblems(problems, /Not today/)
  // Leaves time for an unwanted second attempt to show up in the count.
  await page.waitForTimeout(300)
  expect(asked(), 'a page that failed is not asked for again by itself').toBe(2)
  recover()
  // Leaving the end and coming back to it is what asks for the failed page again.
  await page.mouse.wheel(0, -10_000)
  await header.waitFor()
  for (const count of [40, 60, 65]) {
    await page.mouse.wheel(0, 10_000)
    await expect.poll(async () => (await names()).length).toBe(count)
  }
  expect(await names()).toEqual(expected())
  // One request for the first page, one that failed, and three for the growth to 40, 60 and 65.
  expect(asked()).toBe(5)
  await expect.poll(() => header.isVisible()).toBe(false)

  await page.mouse.wheel(0, -10_000)
  await header.waitFor()
  // Renamed on the server alone, so the new name appears only if the list is really fetched again.
  members[1]!.displayName = 'Renamed Meanwhile'
  await pullDown(page, panel)
  await expect.poll(names).toEqual(expected().slice(0, 20))

  const handle = page.getByTitle('Drag to resize')
  const box = page.getByRole('region', { name: 'Scrolling' }).locator('> div')
  const full = (await box.evaluate((element) => element.parentElement!.clientWidth)) - 32
  const { x, y } = (await handle.boundingBox())!
  await page.mouse.move(x + 4, y + 40)
  await page.mouse.down()
  // In a single drag, the pointer goes past both limits: the box stops at 200 pixels, then at the
  // full width.
  for (const [to, width] of [
    [0, 200],
    [1200, full],
  ] as const) {
    await page.mouse.move(to, y + 40, { steps: 5 })
    expect((await box.boundingBox())?.width).toBe(width)
  }
  await page.mouse.up()
})
