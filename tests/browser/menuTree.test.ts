/*
 * Fills the menu with 500 extra links and opens the address of one far down, which must be
 * scrolled into view. Events without any change must then leave the list's DOM untouched, and a
 * real new row above must not shift the link on screen.
 */
import { expect } from 'vitest'
import { signIn } from './page'
import { test } from './test'

test('a menu of 500 links shows where the member is, and news move nothing that they look at', async ({
  page,
  look,
  server: { tenant },
}) => {
  const { menu } = tenant.data
  const addLink = (id: string) => {
    menu.menuItems[id] = { id, __typename: 'Link', value: `Place ${id}`, href: `/rooms/${id}` }
  }
  // The ids run from 1000 to 1499, so the link for 1300 has 300 of the added ones before it.
  const ids = Array.from({ length: 500 }, (_, index) => String(index + 1000))
  ids.forEach(addLink)
  menu.order = [...menu.order, ...ids]
  const announce = () => tenant.events.publish('menuUpdates', { appId: tenant.data.appSettings.vapp_id, userId: 0 })
  const loads = () => tenant.received('GetMyMenu').length

  await page.goto('/')
  await signIn(page, look, tenant.data.members[0]!)
  await page.goto('/rooms/1300')
  const link = page.getByRole('link', { name: 'Place 1300' })
  await link.waitFor()
  // The distance from the top of the viewport, rounded so that fractions of a pixel don't count as
  // a move.
  const heightOf = async () => Math.round((await link.boundingBox())!.y)
  await expect.poll(heightOf).toBeLessThan(700)
  const height = await heightOf()
  expect(height).toBeGreaterThan(100)

  // The attribute states the size of the whole list, even if only some of its rows are in the DOM.
  const rowCount = async () => Number(await page.locator('nav li').first().getAttribute('aria-setsize'))
  const rows = await rowCount()
  await page.evaluate(() => {
    const changes: string[] = []
    const watch = { subtree: true, childList: true, attributes: true, characterData: true }
    new MutationObserver((list) => changes.push(...list.map(({ type }) => type))).observe(
      document.querySelector('nav ul')!,
      watch,
    )
    // Kept on window so that a later evaluate can read what the observer has collected meanwhile.
    Object.assign(window, { changes })
  })
  const before = loads()
  for (let event = 0; event < 10; event++) announce()
  await expect.poll(loads).toBeGreaterThan(before)
  // Changes are judged only after the answers are in, or a late one could still redraw the list
  // unnoticed.
  await page.waitForLoadState('networkidle')
  expect(await page.evaluate(() => (window as unknown as { changes: string[] }).changes)).toEqual([])

  addLink('news')
  menu.order = ['news', ...menu.order]
  announce()
  await expect.poll(rowCount).toBe(rows + 1)
  expect(await heightOf()).toBe(height)
})
