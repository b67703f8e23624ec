/*
 * An administrator changes and switches four plugins while another member has two windows open,
 * one wide and one as narrow as a phone. Each change is made in the plugin's card and then awaited
 * in both windows. These must never reload, which is watched from before the first change and
 * asked at the very end. What they showed at first is kept, and has to be back once the plugins
 * are switched off again.
 */
import type { Locator, Page } from 'playwright-core'
import { expect } from 'vitest'
import { openAs, openElsewhere } from '../member'
import { follow, watchReloads } from '../page'
import { test } from '../test'

/**
 * Each has to differ from the like icon shown at first, since the test waits for the drawing to
 * change.
 */
const icons = ['Bell', 'Star', 'Bolt', 'Cube', 'Leaf']
const views = ['Day', 'List'] // the sample's plugin opens calendars by week

/**
 * Tells icons apart by the outline of their last path.
 */
const shapeOf = (drawing: Locator) => drawing.locator('path').last().getAttribute('d')

test('logo, like icon, main pane and calendar view follow an administrator without a reload, on phones too', async ({
  page,
  browser,
  random,
  server: { tenant },
}) => {
  const [ada, ben] = tenant.data.members
  const draw = (list: string[]) => list[Math.floor(random() * list.length)]!
  const [icon, view, logo] = [draw(icons), draw(views), `${tenant.data.origin}/cdn/logo.svg?${random()}`]
  const readers = await Promise.all(
    [1440, 390].map((width) =>
      openElsewhere(browser, tenant, ben!, '/notifications/posts/1', { viewport: { width, height: 800 } }),
    ),
  )
  const areReloaded = await Promise.all(readers.map(watchReloads))
  /** The same for both screens of the member. */
  const eachReader = (look: (reader: Page) => Promise<unknown>) => Promise.all(readers.map(look))
  // Moves within the running client. A page.goto would load it again and fail the last check.
  const go = (path: string) => eachReader((reader) => follow(reader, path))

  await openAs(page, tenant, ada!, '/plugin-manager/custom')
  const card = (name: string) => page.getByRole('group', { name, exact: true })
  // A click turns the switch over, whatever its state, so the second call for a plugin undoes the
  // first.
  const turn = (name: string) => card(name).getByRole('switch', { name: 'Active' }).click()
  const edit = async (name: string, change: (card: Locator) => Promise<unknown>) => {
    await card(name)
      .getByRole('button', { name: `Edit: ${name}` })
      .click()
    await change(card(name))
    await card(name).getByRole('button', { name: 'Save' }).click()
    // The form closes when the change is saved. Only then does the caller go on, to the switch or
    // to the windows.
    await card(name).getByRole('button', { name: 'Save' }).waitFor({ state: 'detached' })
  }

  const post = (reader: Page) => reader.getByRole('article').first()
  const likeIcon = (reader: Page) => shapeOf(post(reader).getByRole('button', { name: 'Like', exact: true }).first())
  await eachReader((reader) => post(reader).waitFor())
  // The wide window's icon stands for both, so at the end the narrow one has to show the same
  // shape.
  const heart = await likeIcon(readers[0]!)
  await edit('Anchors', async (card) => {
    await card.getByRole('combobox', { name: 'Search for icon by name' }).fill(icon)
    await card.getByRole('option', { name: icon, exact: true }).click()
  })
  await turn('Anchors')
  await eachReader((reader) => expect.poll(() => likeIcon(reader)).not.toBe(heart))

  const logoOf = (reader: Page) => reader.getByRole('banner').getByRole('img', { name: /^AppName/ })
  // Asking a missing logo for its attribute would wait for it to appear. The count answers at
  // once, and null stands for a window without a logo.
  const addressOf = async (reader: Page) => ((await logoOf(reader).count()) ? logoOf(reader).getAttribute('src') : null)
  const before = await Promise.all(readers.map(addressOf))
  await edit('Logo', async (card) => {
    await card.getByRole('checkbox', { name: 'Show custom App logo?' }).check()
    await card.getByLabel('Custom URL:').fill(logo)
  })
  await turn('Logo')
  await eachReader((reader) => expect.poll(() => addressOf(reader)).toBe(logo))
  // The plugin stays active here. Without its own picture, the logo falls back to the one in the
  // tenant's settings.
  await edit('Logo', (card) => card.getByRole('checkbox', { name: 'Show custom App logo?' }).uncheck())
  await eachReader((reader) => expect.poll(() => addressOf(reader)).toBe(tenant.data.appSettings.app_logo))

  const dashboard = (reader: Page) => reader.frameLocator('iframe[title=HomeScreen]').getByText('dashboard').first()
  await turn('Dashboard')
  await go('/notifications')
  await eachReader((reader) => dashboard(reader).waitFor())
  await go('/notifications/posts/1')
  await eachReader((reader) => post(reader).waitFor())

  const tab = (reader: Page, name: string) => reader.getByRole('tab', { name, exact: true, selected: true })
  // Month is the view without the plugin, and it is not among the views drawn, so the selected tab
  // tells whether the plugin is at work.
  await go('/calendar')
  await eachReader((reader) => tab(reader, 'Month').waitFor())
  await edit('Calendar by week', async (card) => {
    await card.getByRole('combobox', { name: 'Default calendar view' }).click()
    // The options are looked up on the whole page, not within the card.
    await page.getByRole('option', { name: view, exact: true }).click()
  })
  await turn('Calendar by week')
  await eachReader((reader) => tab(reader, view).waitFor())

  // Each of the four has been switched once so far, so this turns them all off. The windows are
  // still at the calendar and go back to Month by themselves.
  for (const name of ['Anchors', 'Logo', 'Dashboard', 'Calendar by week']) await turn(name)
  await eachReader((reader) => tab(reader, 'Month').waitFor())
  await go('/notifications/posts/1')
  await eachReader((reader) => expect.poll(() => likeIcon(reader)).toBe(heart))
  expect(await Promise.all(readers.map(addressOf))).toEqual(before)
  await go('/')
  await eachReader((reader) => reader.getByRole('tab', { name: 'Notifications' }).waitFor())
  expect(await Promise.all(areReloaded.map((isReloaded) => isReloaded()))).toEqual([false, false])
})
