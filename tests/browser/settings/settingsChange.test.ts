/*
 * Checks how open pages take in changes of the tenant's settings. The first test expects a new
 * name and colour to show within a second and without a reload. The second keeps typing into a
 * filter beside an open drawer while settings fail to load, turn invalid, are repaired and change
 * during a server outage. Before a change is announced, the tests wait until the page listens for
 * the event, since an announcement without a listener would reach nobody.
 */
import { expect } from 'vitest'
import { configure, drawLook, rgb } from '../look'
import { openAs } from '../member'
import { backgroundOf, watchReloads } from '../page'
import { expectProblems, forgiveProblems, test, UNREACHABLE } from '../test'
import { openWorkbench } from '../workbench'

test('a new name and colour reach a signed-in page within a second', async ({
  page,
  look,
  random,
  server: { tenant },
}) => {
  await openWorkbench(page, tenant, 'theme')
  const button = page.getByRole('button', { name: 'Save theme' })
  // Title and colour are read together, so the poll ends when both are right at once.
  const shown = async () => [await page.title(), await backgroundOf(button)]
  await expect.poll(shown).toEqual([look.name, rgb(look.color)])
  await expect.poll(() => tenant.events.count('appSettingsChanged')).toBe(1)
  const hasReloaded = await watchReloads(page)

  const next = drawLook(random)
  tenant.changeSettings(configure(next))
  await expect.poll(shown, { timeout: 1000 }).toEqual([next.name, rgb(next.color)])
  expect(await hasReloaded()).toBe(false)
})

test('whoever writes is not disturbed by what happens to settings and server', async ({
  page,
  random,
  problems,
  server,
}) => {
  const { tenant } = server
  // Calls start switched off so that switching them on later is a real change.
  tenant.data.appSettings.video_call_settings = { enabled: false }
  await openAs(page, tenant, tenant.data.members[0]!)
  await page.getByRole('button', { name: 'New post' }).click()
  const drawer = page.getByRole('dialog', { name: 'New post' })
  // The mark sits on the DOM node itself. Were the drawer built anew, its heading would come back
  // without it.
  await drawer.getByRole('heading').evaluate((heading) => heading.setAttribute('data-kept', ''))
  const filter = page.getByRole('textbox', { name: 'Find rooms' })
  await filter.fill('[]')
  // The caret now stands between the brackets. Typing 12 and then 345 must give [12345]; a lost
  // focus or a caret that jumped to the end gives something else.
  await filter.press('ArrowLeft')

  // The page may have to connect again first, so this waits longer than an ordinary poll.
  const listeners = (event: Parameters<typeof tenant.events.count>[0]) =>
    expect.poll(() => tenant.events.count(event), { timeout: 15_000 })
  await listeners('appSettingsChanged').toBe(1)
  let typed = ''
  /** The next letters go where the caret stands, if it still stands. */
  const typeOn = async () => {
    const word = String(Math.floor(random() * 1e4))
    typed += word
    await page.keyboard.type(word)
    expect(await filter.inputValue()).toBe(`[${typed}]`)
    expect(await drawer.locator('[data-kept]').count()).toBe(1)
  }

  const { appSettings } = tenant.data
  const loads = () => tenant.received('GET /app_settings.json').length
  const before = loads()
  // Two failed loads make the page try again by itself before it can show the new name.
  tenant.reply('GET /app_settings.json', { status: 502, times: 2 })
  tenant.changeSettings({ app_name: 'Renamed' })
  await expect.poll(loads).toBeGreaterThan(before)
  await typeOn()
  await expect.poll(() => page.title(), { timeout: 5000 }).toBe('Renamed')
  await typeOn()

  // Taken out before it is overwritten, to be put back in the step after next.
  const { graphql_server } = appSettings
  await listeners('appSettingsChanged').toBe(1)
  tenant.changeSettings({ app_name: 'Half set up', graphql_server: 'not an address' })
  await expect.poll(() => page.title()).toBe('Half set up')
  await typeOn()

  await listeners('appSettingsChanged').toBe(1)
  tenant.changeSettings({ graphql_server, video_call_settings: { enabled: true } })
  // A listener for this event shows that the page has taken in the enabled calls.
  await listeners('videoChatUpdated').toBe(1)
  await typeOn()

  await server.stop()
  // No listener left means that the connection is really gone before typing goes on.
  await listeners('appSettingsChanged').toBe(0)
  await typeOn()
  const { name } = drawLook(random)
  // Written straight into the data while the server is down, not through changeSettings, so the
  // page has to catch up after the restart.
  appSettings.app_name = name
  await server.restart()
  await expect.poll(() => page.title(), { timeout: 20_000 }).toBe(name)
  await typeOn()

  forgiveProblems(problems, UNREACHABLE)
  forgiveProblems(problems, /WebSocket connection .* failed/)
  await expectProblems(problems, /status of 502/)
})
