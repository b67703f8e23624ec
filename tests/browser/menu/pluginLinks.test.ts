/*
 * Opens configured links of several kinds and compares what the pages behind them received with
 * what the tenant's settings allow. The first test changes those settings before the member signs
 * in, then reads the requests that pluginPages recorded and the messages that framed pages heard.
 * The second follows a link that opens as a dialog over the home screen, and leaves it by going
 * back, by closing it, by another link and after a fresh sign-in. The steps of each test build on
 * one browser history, so their order matters.
 */
import { expect } from 'vitest'
import { openAs } from '../member'
import { follow, sendSignIn, signOut } from '../page'
import { expectProblems, test } from '../test'

test('menu links hand over what is configured, and nothing else', async ({
  page,
  context,
  look,
  pluginPages,
  server: { tenant, url: home },
  problems,
}) => {
  const heard: unknown[] = []
  await context.exposeBinding('hear', (_, data) => heard.push(data))
  // An init script runs in framed pages too, before their own scripts, so a message to a frame
  // ends up in the shared list. The binding has to exist before the script calls it.
  await context.addInitScript('addEventListener("message", ({ data }) => hear(data))')

  const stranger = `${pluginPages.origin}/plugin-pages/stranger`
  const settings: Record<string, object> = {
    '/apps/wide': { deepLink: true, params: [{ name: 'mail', value: 'email' }] },
    '/apps/external': { sendSession: true, includeSessionKey: true, params: [{ name: 'id', value: 'id' }] },
    '/apps/desktop': { submitType: 'POST' },
    '/apps/tides': { isSSOLink: true, url: stranger, routeAlias: `/${look.name}` },
  }
  // The alias is read before the assignment, which matters for the entry that replaces its own
  // routeAlias. A link without an entry gets undefined, which Object.assign ignores.
  for (const { typeSpecificProps: link } of tenant.data.plugins) Object.assign(link, settings[`${link.routeAlias}`])

  const ada = tenant.data.members[0]!
  await openAs(page, tenant, ada, '/notifications')
  await page.getByRole('tab', { name: 'Notifications', selected: true }).waitFor()
  // The keys are taken from the latest request of the signed-in client, so the expected values are
  // those of this very session.
  const session = tenant.received('GetMySettings').at(-1)!.headers
  const keys = { session_key: session['x-vexlo-session-key'], shared_key: session['x-vexlo-shared-key'] }
  /** What a page has been told last: by its address, by a form and by headers that name the member. */
  const told = (name: string) => {
    // The latest request counts, because the same page may be opened several times. Without one
    // the result is undefined, and a poll goes on asking.
    const request = pluginPages.requests.findLast(({ url }) => url.includes(`/${name}`))
    if (!request) return undefined
    const headers = Object.keys(request.headers).filter((header) => /-key$|cookie/.test(header))
    // A request with ?id=5, no form and no telling headers becomes [{ id: '5' }, {}, []].
    // Comparing the whole triple also catches anything sent in excess.
    return [Object.fromEntries(new URL(request.url).searchParams), request.body, headers]
  }
  const frame = page.frameLocator('iframe[name="brevanto-link-frame"]')

  await follow(page, '/apps/wide')
  await frame.getByRole('heading', { name: 'roster' }).waitFor()
  expect(told('roster')).toEqual([{ mail: ada.email }, {}, []])
  await frame.getByRole('button', { name: 'changeHash' }).click()
  await page.waitForURL('**/apps/wide#friday')
  await follow(page, '/apps/wide#monday')
  await expect.poll(() => page.frames().some((each) => each.url().endsWith('#monday'))).toBe(true)
  await page.goBack()
  await page.waitForURL('**/apps/wide#friday')
  // Steps between fragments stay within the same link, so the framed page must not have been told
  // that it closes.
  expect(heard).not.toContain('widePluginViewClosing')
  const leave = async () => {
    await page.goBack()
    await page.getByRole('tab', { name: 'Notifications', selected: true }).waitFor()
  }
  await leave()
  // A framed page has 200 ms to hear that it is left, too few for a busy machine: then it is opened once more.
  const hasHeard = async () => {
    // The list is never emptied, so a message that comes after one poll still counts in the next,
    // and the link isn't opened again.
    if (heard.includes('widePluginViewClosing')) return true
    await follow(page, '/apps/wide')
    await frame.getByRole('heading', { name: 'roster' }).waitFor()
    await leave()
    return false
  }
  await expect.poll(hasHeard, { interval: 500 }).toBe(true)

  await follow(page, '/apps/external')
  await page.getByText('This link has opened in an external window').waitFor()
  await expect.poll(() => told('weather')).toEqual([{ id: `${ada.id}`, ...keys }, {}, []])

  // Counts from the start of the test: following the link made the first request, and the click on
  // the page that offers it again makes the second.
  const visits = () => pluginPages.requests.filter(({ url }) => url.includes('/weather')).length
  await page.getByRole('link', { name: 'Weather at sea' }).click()
  await expect.poll(visits).toBe(2)

  // The tenant vouches for the member, by a form. A frame in a text that bears the name of ours doesn't get it.
  await page.evaluate(() =>
    document.body.insertAdjacentHTML('afterbegin', '<iframe name="brevanto-link-frame" hidden></iframe>'),
  )
  // The ticket isn't known beforehand, so any string will do, but a missing one or a further field
  // fails the comparison.
  const form = { username: ada.username, ticket: expect.any(String) }
  await follow(page, '/apps/wide-sso')
  // Found by its title, since two frames bear the same name at this point. The name is checked
  // from within the page two steps later.
  const training = page.frameLocator('iframe[title="Training"]')
  await training.getByRole('heading', { name: 'training' }).waitFor()
  expect(await training.locator('body').evaluate(() => window.name)).toBe('brevanto-link-frame')
  expect(told('training')).toEqual([{}, form, []])
  await page.goBack()
  await page.getByText('This link has opened in an external window').waitFor()
  await follow(page, '/apps/external-sso')
  await expect.poll(() => told('payslips')).toEqual([{}, form, []])

  // Without a sign-on nobody fills a frame that waits for a form: it stays empty.
  await follow(page, '/apps/desktop')
  await page.getByTitle('Sea charts').waitFor()
  // No page comes whose heading could be waited for, so the end of the loading status is the sign
  // that the screen has settled.
  await page.getByRole('main').getByRole('status').waitFor({ state: 'detached' })

  // Another host is asked without the keys.
  await follow(page, `/${look.name}`)
  await page.getByText("You don't have access to this link").waitFor()
  await page.waitForURL(`${home}/`)
  // The empty query and header list show that the other host got neither key, although the request
  // itself did reach it.
  expect(told('stranger')).toEqual([{}, {}, []])

  // Encoding keeps the whole target, with its own slashes and colon, within one query parameter.
  await page.goto(`/login/0/plugins/1/?redirect_url=${encodeURIComponent(stranger)}`)
  await page.getByRole('heading', { name: 'stranger' }).waitFor()
  await expectProblems(problems, /appRouter/)
})

test('a page over the home screen stays until the member goes on, and one step leads back', async ({
  page,
  look,
  pluginPages,
  server: { tenant },
  problems,
}) => {
  const member = tenant.data.members[0]!
  await openAs(page, tenant, member, '/notifications')
  await page.getByRole('tab', { name: 'Notifications', selected: true }).waitFor()
  const dialog = page.getByRole('dialog')
  const lunch = page.frameLocator('[role=dialog] iframe').getByRole('heading', { name: 'lunch' })
  const open = async () => {
    await follow(page, '/apps/modal')
    await lunch.waitFor()
  }
  const isBack = async () => {
    await page.getByRole('tab', { name: 'Notifications', selected: true }).waitFor()
    expect(await dialog.count()).toBe(0)
  }

  await open()
  // An open dialog hides the screen behind it from the accessibility tree, so the tab is only
  // found with includeHidden. It is Home, although the link was followed from the notifications.
  await page.getByRole('tab', { name: 'Home', selected: true, includeHidden: true }).waitFor()
  const { received, events } = tenant
  // The client must have subscribed first, or the event would be published to nobody and the wait
  // for a new query would run out.
  await expect.poll(() => events.count('pluginUpdated')).toBeGreaterThan(0)
  // Taken before the event, so that only a query made afterwards can raise the number.
  const before = received('GetPlugins').length
  events.publish('pluginUpdated', tenant.data.plugins[0]!)
  await expect.poll(() => received('GetPlugins').length).toBeGreaterThan(before)
  // The plugins have been asked for again by now, and the dialog must have outlived that.
  expect(await dialog.count()).toBe(1)
  await page.goBack()
  await isBack()

  await open()
  await dialog.getByRole('button', { name: 'Close' }).click()
  await isBack()

  await open()
  await follow(page, '/calendar')
  // Matches a month and a year, such as "May 2024", which tells that the calendar has come.
  await page.getByRole('heading', { name: /^\w+ \d{4}$/ }).waitFor()
  expect(await dialog.count()).toBe(0)

  await signOut(page)
  await page.getByRole('button', { name: look.phrases.log_in }).waitFor()
  await page.goto(`${pluginPages.origin}/plugin-pages/stranger`)
  await page.goto('/apps/modal') // the step before leads out of the client
  await sendSignIn(page, look, member)
  // Going back would lead to the other host here, so closing has to end on the home screen
  // instead.
  await dialog.getByRole('button', { name: 'Close' }).click()
  await page.waitForURL('/')
  await expectProblems(problems, /appRouter/)
})
