/*
 * Switches a tenant between its own server and AppSync while clients are running, and checks that
 * they move over without a reload. The switch is a settings change that reaches a client through
 * its current subscription, so the tests wait for subscriptions before they publish anything.
 * Sockets, recorded queries and visible text then show which server is in use, whether news arrive
 * once, and whether lists ask again.
 */
import type { Tenant } from 'tenant/src/tenant'
import { expect } from 'vitest'
import { openAs, rememberMember } from '../member'
import { watchReloads } from '../page'
import { expectProblems, test } from '../test'

/**
 * The other GraphQL settings are spread in first, so only the flag changes and the addresses and
 * keys stay.
 */
const switchAppSync = ({ data, changeSettings }: Tenant, useAppSync: boolean) =>
  changeSettings({ graphql_settings: { ...data.appSettings.graphql_settings, useAppSync } })

test('a running client follows the tenant to AppSync', async ({ page, server: { tenant } }) => {
  await rememberMember(page, tenant, tenant.data.members[0]!)
  await page.goto('/workbench/languages')
  const languages = page.getByRole('region', { name: 'Languages' })
  const german = languages.getByText(/Deutsch \(de-DE\), \d+ phrases/)
  const phrases = await german.textContent()
  // The switch is announced by this subscription, so it must stand before the settings change.
  await expect.poll(() => tenant.events.count('appSettingsChanged')).toBe(1)
  const [oldSocket] = tenant.sockets
  const hasReloaded = await watchReloads(page)
  // The number of reads so far is also the index of the next one, which is used below to look at
  // the first read after the switch.
  const reads = tenant.received('GetAvailableLanguages').length

  // Listening starts before the switch, since a message logged in between would otherwise be
  // missed.
  const relink = page.waitForEvent('console', (message) => message.text().startsWith('new wsURI'))
  switchAppSync(tenant, true)
  await relink
  const relinked = Date.now()
  const toast = page.getByText('Your application is out of sync.')
  await toast.waitFor()
  // The notice must not come at once: at least 1.9 seconds have to pass after the new address was
  // logged.
  expect(Date.now() - relinked).toBeGreaterThan(1900)
  const { y, height } = (await toast.boundingBox())!
  // The lower edge of the notice lies within the last 100 pixels of the viewport.
  expect(y + height).toBeGreaterThan(page.viewportSize()!.height - 100)
  expect(tenant.sockets.has(oldSocket!)).toBe(false)
  expect(await german.textContent()).toBe(phrases)
  // The switch alone must not fetch the languages again, and the text on screen stays as it was.
  expect(tenant.received('GetAvailableLanguages')).toHaveLength(reads)

  const { appSyncUri, appSyncApiKey } = tenant.data.appSettings.graphql_settings!
  const byAppSync = { url: appSyncUri, headers: { 'x-api-key': appSyncApiKey } }
  await languages.getByRole('button', { name: 'Change phrase' }).click()
  // Until the read has happened the element is undefined, which fails the match and lets the poll
  // go on.
  await expect.poll(() => tenant.received('GetAvailableLanguages')[reads]).toMatchObject(byAppSync)
  await languages.getByText('Done').waitFor()
  expect(await german.textContent()).toBe(phrases)

  expect(await hasReloaded()).toBe(false)

  await page.getByText('refresh', { exact: true }).click()
  await expect.poll(() => tenant.appSyncSockets.size).toBe(1)
  // Only with the subscription in place can the new title below arrive as an event.
  await expect.poll(() => tenant.events.count('appSettingsChanged')).toBe(1)
  tenant.changeSettings({ app_name: 'Heard by AppSync' })
  await expect.poll(() => page.title()).toBe('Heard by AppSync')
})

/** What the frame listens to on every screen. */
const news = [
  'AppSettingsChanged',
  'MenuUpdates',
  'NotifyUser',
  'PluginUpdated',
  'UnreadPostCountUpdate',
  'UserOnlineNotification',
  'VideoChatUpdated',
]

test('news come once each after refusals, by AppSync and by the own server again', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const { data, events } = tenant
  const [ada] = data.members
  const room = data.rooms[0]!
  // The key is an "l" and the room's id, so room 4 has l4. The tenant holds this same object, so
  // raising a number here also changes what it answers to a query.
  const counts: Record<string, number> = { [`l${room.id}`]: 0 }
  data.unreadCounts[ada!.id] = counts
  switchAppSync(tenant, false)
  // Each call gives back the function that ends its refusal. All of them are kept, so that every
  // subscription is refused at least once before any is let in.
  const letIn = news.map((name) => tenant.reply(name, { error: 'Too busy' }))
  await openAs(page, tenant, ada!)
  for (const name of news) await expect.poll(() => tenant.received(name).length, { message: name }).toBeGreaterThan(0)
  for (const stopRefusing of letIn) stopRefusing()
  const hasReloaded = await watchReloads(page)

  const unread = page
    .getByRole('navigation', { name: 'Menu' })
    .getByRole('link', { name: room.name })
    .first()
    .getByRole('img', { name: 'unread' })
  const hearNews = async (useAppSync: boolean) => {
    // With AppSync the list has to be [1, 0, 1, 1, 1], without it [0, 1, 1, 1, 1]. A leftover
    // socket or a doubled subscription would fail here, before anything is published.
    await expect
      .poll(() => [
        tenant.appSyncSockets.size,
        tenant.sockets.size,
        ...['appSettingsChanged', 'notifyUser', 'unreadPostCountUpdate'].map(events.count),
      ])
      .toEqual([Number(useAppSync), Number(!useAppSync), 1, 1, 1])
    // A drawn number sets the title apart from those of earlier rounds, which may still be on
    // screen.
    const title = `Fire drill ${random()}`
    const about = { appId: data.appSettings.vapp_id, userId: ada!.id }
    events.publish('notifyUser', { ...about, title, body: '', route: '/posts/1' })
    // Raised before the event goes out, so a client that asks the tenant in response finds the new
    // number.
    const count = ++counts[`l${room.id}`]!
    events.publish('unreadPostCountUpdate', { ...about, action: 'new', roomId: room.id })
    await page.getByText(title).waitFor()
    await expect.poll(() => unread.textContent()).toBe(`${count}`)
    // A client that listened twice would show the same notice twice.
    expect(await page.getByText(title).count()).toBe(1)
  }
  await hearNews(false)
  for (const useAppSync of [true, false]) {
    switchAppSync(tenant, useAppSync)
    await hearNews(useAppSync)
  }
  expect(await hasReloaded()).toBe(false)
  await expectProblems(problems, /Too busy/)
})

test('a list that is filtered by data stays open when the tenant goes to AppSync and back', async ({
  page,
  server: { tenant },
}) => {
  switchAppSync(tenant, false)
  await openAs(page, tenant, tenant.data.members[0]!, '/training')
  await page.getByRole('tab', { name: 'Learners' }).click()
  const asked = () => tenant.received('GetAdminTrainingLearnersPaginated').length
  const learners = page.getByRole('button', { name: 'Show courses' })
  await learners.first().waitFor()
  for (const useAppSync of [true, false]) {
    const before = asked()
    switchAppSync(tenant, useAppSync)
    // Exactly one more query is expected for each switch: none would leave old data, and two would
    // be a needless load.
    await expect.poll(asked).toBe(before + 1)
    await learners.first().waitFor()
  }
})
