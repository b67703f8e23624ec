/*
 * Tries an unsaved look across the client while the server goes away and a colleague saves another
 * colour, then saves it and looks at the result in a second member's browser. Colours are read as
 * computed backgrounds of the sidebar and the header, which tell the draft, the stored look and
 * the colleague's look apart. The page's clock is under the test's control, so waiting for a new
 * connection takes no real time. The sequence matters: each step relies on the draft that the
 * steps before have left.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { drawLook, rgb } from '../look'
import { administratorOf, openAs, openElsewhere } from '../member'
import { backgroundOf } from '../page'
import { pickPicture } from '../pickPicture'
import { forgiveProblems, test, UNREACHABLE } from '../test'

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()
const sidebarOf = (page: Page) => backgroundOf(page.getByRole('link', { name: 'Calendar' }).first())
const headerOf = (page: Page) => backgroundOf(page.getByRole('banner').getByRole('button', { name: 'New post' }))

test('a look is tried in the whole client, outlives a lost line and a colleague’s save, and is stored for everybody', async ({
  browser,
  page,
  random,
  problems,
  server,
}) => {
  const { tenant } = server
  const { data } = tenant
  const [own, theirs] = [drawLook(random), drawLook(random)]
  // The clock has to be replaced before the page is opened, so that the client's timers are set on
  // it and can be moved forward.
  await page.clock.install()
  const chiara = administratorOf(tenant)
  const [other] = await Promise.all([
    openElsewhere(browser, tenant, data.members[1]!, '/calendar', { colorScheme: 'dark' }),
    openAs(page, tenant, chiara, '/branding'),
  ])
  // Taken before anything is changed, to compare with after the preview and after saving.
  const storedSidebar = await sidebarOf(page)
  const storedBanner = data.appSettings.app_logo

  await page.getByRole('checkbox', { name: 'Give the menu its own colors' }).check()
  const background = page.getByRole('textbox', { name: 'Background' })
  await background.fill(own.color)
  await page.getByRole('tab', { name: 'Name, icon and banner' }).click()
  const name = page.getByRole('textbox', { name: 'App name' })
  await pickPicture(page, 'Choose banner', 300, 200)
  await press(page, 'Crop image')
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await name.fill(own.name)
  await press(page, 'Preview')
  await expect.poll(() => sidebarOf(page)).toBe(rgb(own.color))

  await server.stop()
  // Time passes while the server is away, so that the client runs into the lost connection before
  // it returns.
  await page.clock.fastForward(10_000)
  await server.restart()
  await page.clock.fastForward(20_000) // to the next try
  await page.getByRole('link', { name: data.rooms[0]!.name }).click()
  await page.getByRole('button', { name: 'Room settings' }).waitFor()
  // Checked once without polling: the look must still be there after the lost line and the way to
  // a room.
  expect(await sidebarOf(page)).toBe(rgb(own.color))
  await press(page, 'Exit preview')
  await expect.poll(() => sidebarOf(page)).toBe(storedSidebar)
  // Two pages are open, and the count has to be 2 before the colleague's change is made, or a page
  // that isn't listening again yet could miss it.
  await expect.poll(() => tenant.events.count('appSettingsChanged'), { timeout: 15_000 }).toBe(2)
  tenant.changeSettings({ theme_color_a: theirs.color })
  await expect.poll(() => headerOf(page)).toBe(rgb(theirs.color))

  // One step back from the room leads to the branding page, where the draft has to be as it was,
  // although the preview was left and the settings changed meanwhile.
  await page.goBack()
  expect(await name.inputValue()).toBe(own.name)
  await press(page, 'Save')
  await page.getByText('Theme settings successfully set.').waitFor()
  expect(data.appSettings.app_logo).not.toBe(storedBanner)
  await expect.poll(() => other.title()).toBe(own.name)
  await expect.poll(() => sidebarOf(other)).toBe(rgb(own.color))
  // The save carries the sidebar colour and the name of this draft, but leaves the header colour
  // that the colleague set in between.
  expect(await headerOf(other)).toBe(rgb(theirs.color))
  // Stopping the server makes failed requests and sockets certain, so these two kinds are let
  // pass.
  forgiveProblems(problems, UNREACHABLE)
  forgiveProblems(problems, /WebSocket connection .* failed/)
})
