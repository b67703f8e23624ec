/*
 * Tests the menu in the sidebar while the menu on the server changes under it. The first test
 * fills it with hundreds of links and checks that events neither redraw nor shift what is in view.
 * The second checks that clicks on categories and stars show at once and last through slow,
 * refused and outstanding requests. Both change the stored menu directly and then publish an
 * event, since it is the event that makes the page ask again.
 */
import { expect } from 'vitest'
import { openAs } from '../member'
import { expectProblems, test } from '../test'

test('a menu of 500 links shows where the member is, and news move nothing that they look at', async ({
  page,
  server: { tenant },
}) => {
  const { menu } = tenant.data
  const addLink = (id: string, href = `/rooms/${id}`) => {
    menu.menuItems[id] = { id, __typename: 'Link', value: `Place ${id}`, href }
  }
  // The ids run from 1000 to 1499, so the room opened below is far down the list, at index 300.
  const ids = Array.from({ length: 500 }, (_, index) => String(index + 1000))
  for (const id of ids) addLink(id)
  const inside = Array.from({ length: 4 }, (_, index) => `inside${index}`)
  for (const id of inside) addLink(id, '/calendar')
  menu.menuItems.last = { id: 'last', __typename: 'Category', value: 'At the end', children: inside, expand: 0 }
  menu.order = [...menu.order, ...ids, 'last']
  const announce = () => tenant.events.publish('menuUpdates', { appId: tenant.data.appSettings.vapp_id, userId: 0 })
  /** Answers that have come. */
  const loads = () =>
    page.evaluate(
      () => performance.getEntriesByType('resource').filter(({ name }) => name.includes('GetMyMenu')).length,
    )

  await openAs(page, tenant, tenant.data.members[0]!, '/rooms/1300')
  const link = page.getByRole('link', { name: 'Place 1300' })
  await link.waitFor()
  const heightOf = async () => Math.round((await link.boundingBox())!.y)
  await expect.poll(heightOf).toBeLessThan(700)
  const height = await heightOf()
  expect(height).toBeGreaterThan(100)

  // The count comes from the attribute, which gives the size of the whole list even where only
  // some of its rows are in the document.
  const rowCount = async () => Number(await page.locator('nav li').first().getAttribute('aria-setsize'))
  const rows = await rowCount()
  await page.evaluate(() => {
    const changes: string[] = []
    const watch = { subtree: true, childList: true, attributes: true, characterData: true }
    new MutationObserver((list) => changes.push(...list.map(({ type }) => type))).observe(
      document.querySelector('nav ul')!,
      watch,
    )
    // Kept on the window, because a later evaluate can't reach the variables of this one.
    Object.assign(window, { changes })
  })
  // Browsers keep 250 entries unless told otherwise and drop what comes after, so the count of
  // answers could stop growing.
  await page.evaluate(() => performance.setResourceTimingBufferSize(1000)) // the posts have many pictures
  const before = await loads()
  for (let event = 0; event < 10; event++) announce()
  await expect.poll(loads).toBeGreaterThan(before + 1) // one for the first, one for all that came meanwhile
  expect(await page.evaluate(() => (window as unknown as { changes: string[] }).changes)).toEqual([])

  addLink('news')
  menu.order = ['news', ...menu.order]
  announce()
  await expect.poll(rowCount).toBe(rows + 1)
  // A row was added above the link, so the list has to scroll along by its height to keep the link
  // in place.
  expect(await heightOf()).toBe(height)

  const last = page.getByRole('button', { name: 'At the end' })
  await link.press('End')
  await last.click()
  const end = page.getByRole('link', { name: 'Place inside3' })
  // Opening the category must bring its last link into view, as it would otherwise open below the
  // edge of the window.
  await expect.poll(() => end.evaluate((element) => element.getBoundingClientRect().bottom <= innerHeight)).toBe(true)
  // The mouse hasn't moved since the click on the category, so this press meets whatever now lies
  // there.
  await page.mouse.down()
  await page.mouse.up() // a second click isn't meant for what has come under the pointer
  expect(await last.getAttribute('aria-expanded')).toBe('true')
  expect(page.url()).not.toContain('/calendar')
})

test('closed categories, new links and stars are as the member left them, whatever the server is up to', async ({
  page,
  server: { tenant },
  problems,
}) => {
  const { menu, appSettings } = tenant.data
  const ada = tenant.data.members[0]!
  await openAs(page, tenant, ada)
  const nav = page.getByRole('navigation', { name: 'Menu' })
  const rooms = nav.getByRole('button', { name: 'Rooms', exact: true })
  const isOpen = () => rooms.getAttribute('aria-expanded')

  // the last of several clicks counts, though the page goes before the server has taken the first
  tenant.reply('ToggleCategory', { delay: 3000, times: 1 })
  // Three clicks on an open category close, open and close it, so it ends closed.
  for (let click = 0; click < 3; click++) await rooms.click()
  await page.reload()
  expect(await isOpen()).toBe('false')
  // The store must hold the last state before the second reload, which then shows what is kept and
  // not what was just clicked.
  await expect.poll(() => menu.openStates[ada.id]).toMatchObject({ roomsSection: false })
  await page.reload()
  expect(await isOpen()).toBe('false')

  menu.menuItems.l900 = { id: 'l900', __typename: 'Link', value: 'Summer party', href: '/rooms/900' }
  menu.menuItems.roomsSection!.children!.push('l900')
  const rows = () => nav.locator('li').allInnerTexts()
  await nav.getByRole('textbox').fill('nowhere')
  await nav.getByRole('status').getByText('No results').waitFor()
  await nav.getByRole('textbox').fill('PARTY')
  // Each try of the poll publishes again, so an event sent before the page listens does no harm.
  const announce = () => {
    tenant.events.publish('menuUpdates', { appId: appSettings.vapp_id, userId: 0 })
    return rows()
  }
  await expect.poll(announce).toEqual(['Summer party', 'Show All']) // the new page may not be listening at once

  const star = nav.getByRole('button', { name: 'Favorite: Summer party' })
  const isLit = () => star.getAttribute('aria-pressed')
  tenant.reply('AddLinkToFavorites', { error: 'Refused', delay: 1000, times: 1 })
  await star.click()
  // Read without waiting: the refusal takes a second, and the star must be lit before that.
  expect(await isLit()).toBe('true')
  await page.getByRole('alert').getByText('Your changes have been reverted.').waitFor()
  expect(await isLit()).toBe('false')
  await expectProblems(problems, /Refused/)

  await star.click()
  const { y: top } = (await page.getByText('Summer party added to favorites').boundingBox())!
  expect(top, 'the toast leaves the header free').toBeGreaterThan(
    (await page.getByRole('banner').boundingBox())!.height,
  )
  await nav.getByRole('button', { name: 'Show All' }).click()
  // The s flag lets the dot cross line breaks. From FAVORITES,Calendar,Home it takes ,Calendar,
  // and without a match the result is undefined, so the poll tries again.
  const favorites = async () => (await rows()).join().match(/FAVORITES(.*?)Home/s)?.[1]
  await expect.poll(favorites).toContain('Summer party')

  // a star doesn't wait for a menu that is still on its way
  const menus = tenant.received('GetMyMenu').length
  tenant.reply('GetMyMenu', { delay: 20_000, times: 1 })
  await announce()
  // Once the request has been received, its answer is 20 seconds away, and the click below falls
  // into that time.
  await expect.poll(() => tenant.received('GetMyMenu').length).toBe(menus + 1)
  const { x, y } = (await nav.getByRole('button', { name: 'Favorite: My tasks' }).boundingBox())!
  // Clicking at a point and not on a button allows the same point to be hit again when the rows
  // have moved.
  await page.mouse.click(x + 20, y + 20)
  await expect.poll(() => menu.favorites[ada.id]).toContain('tasks')
  // another row comes under the pointer, and isn't meant by a second click
  await nav
    .locator('.favoriteIcon:hover')
    .and(nav.getByRole('button', { name: 'Notifications' }))
    .waitFor()
  await page.mouse.click(x + 20, y + 20)
  await page.reload()
  await expect.poll(favorites).toMatch(/Summer party.*My tasks/s)
  // Notifications is missing, so the second click did nothing, and new favorites stand at the end
  // in the order of their clicks.
  expect(menu.favorites[ada.id]).toEqual(['calendar', 'l1', 'l900', 'tasks'])
})
