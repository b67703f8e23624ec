/*
 * Drives whole sessions in a real browser against a test tenant: signing in and out, sessions
 * ended by the server, several tabs, and a change of member in one tab. A test usually brings the
 * client into some state, ends the session from one side, signs somebody in and then looks at the
 * address, the stored data or the server's log. The tenant is both the stage and the witness,
 * since its replies and settings are changed on the way and its requests, subscriptions and
 * sockets are read afterwards. Settings that a test switches are put back at its end.
 */
import type { ApolloClient } from '@apollo/client'
import { parse } from 'graphql'
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { CREW_CHAT, chatOf } from '../chatting'
import { conversationOf } from '../conversation'
import { drawMember, keepAnswer, openAs, storedBy } from '../member'
import { endSession, follow, profileButton, sendSignIn, signIn, signOut } from '../page'
import { expectProblems, forgiveProblems, test, UNREACHABLE } from '../test'
import { drawWords } from '../writing'

test('a member signs in, also after a wrong password, and out again', async ({ page, look, server: { tenant } }) => {
  // The member needs a language code of their own, or the return to the tenant's language after
  // the sign-out would show nothing.
  const member = tenant.data.members.find(({ languageCode }) => languageCode)!
  await page.goto('/.//elsewhere.example') // a path that would be another host's if it were followed after the sign-in
  await sendSignIn(page, look, { ...member, password: 'wrong' })
  await page.getByText(tenant.data.languageMap.login_error_message!).waitFor()

  await signIn(page, look, member)
  // The headers of the latest settings request identify this session. They are kept so that the
  // server can be asked after the sign-out whether it still knows them.
  const session = tenant.received('GetMySettings').at(-1)!.headers
  await signOut(page)
  // in the tenant's own language again, whatever the last member reads
  await page.getByRole('button', { name: look.phrases.log_in }).waitFor()
  expect(tenant.sessions.userOf(session)).toBeUndefined()
  await page.reload()
  await page.getByRole('button', { name: look.phrases.log_in }).waitFor()
})

test('a sign-out asks what it has to, also when the settings fail, and ends when the member goes back', async ({
  page,
  look,
  problems,
  server: { tenant },
}) => {
  await page.goto('/')
  await signIn(page, look, tenant.data.members[0]!)
  await page.getByRole('button', { name: 'Search' }).click()
  await page.getByRole('button', { name: 'Open advanced search' }).click()
  // Only this one sign-out is answered with a provider's address, which brings up the question
  // whether to sign out there too.
  tenant.reply('DELETE /login', { body: { logoutUrl: 'https://provider.example/' }, times: 1 })
  // The reply stays in force until the returned function is called, so the settings fail during
  // the whole sign-out and work again for the next member.
  const repair = tenant.reply('GET /app_settings.json', { status: 500 })
  await signOut(page)
  await page.getByRole('button', { name: 'No, just this application' }).waitFor()
  // Going back leaves the question unanswered, and the sign-in form must still come.
  await page.goBack()
  await page.getByRole('button', { name: look.phrases.log_in }).waitFor()
  repair()
  await signIn(page, look, tenant.data.members[1]!)
  await expectProblems(problems, /status of 500/)
})

test('whoever signs in next isn’t led to where the last member was', async ({
  context,
  page,
  look,
  problems,
  server: { tenant, url },
}) => {
  tenant.data.appSettings.auto_logout = true
  const [ada, ben] = tenant.data.members
  // The clock has to be under control before the pages load, because the last way below moves it.
  await context.clock.install()
  // Each way ends Ada's session differently, but all must leave the tab where the sign-in form
  // comes up, since the loop signs Ben in right after.
  const ways: ((tab: Page) => Promise<unknown>)[] = [
    // signs out in another tab
    async () => {
      const other = await context.newPage()
      await other.goto('/')
      await signOut(other)
      await other.getByRole('button', { name: look.phrases.log_in }).waitFor()
      await other.close()
    },
    // goes back from the question about the provider
    async (tab) => {
      tenant.reply('DELETE /login', { body: { logoutUrl: 'https://provider.example/' }, times: 1 })
      await signOut(tab)
      await tab.getByRole('button', { name: 'No, just this application' }).waitFor()
      await tab.goBack()
    },
    (tab) => endSession(tenant, look, ada!, tab),
    // comes back after a night, in which the server has ended the session
    async (tab) => {
      tenant.sessions.revoke(ada!.id)
      // 10 * 3,600,000 ms is ten hours, added to the time that the tab itself believes in.
      await context.clock.setSystemTime(await tab.evaluate(() => Date.now() + 10 * 3_600_000))
      await tab.reload().catch(() => {}) // it may have noticed by itself, and be on its way
    },
  ]
  for (const leave of ways) {
    await openAs(page, tenant, ada!, '/notifications')
    // A path with a query is a place that would be easy to recognise if Ben were led to it.
    await follow(page, '/posts/51?keyword=doctor')
    await page.getByRole('article').first().waitFor()
    await leave(page)
    await signIn(page, look, ben!)
    // The message is the source text of the function, which tells which of the ways has failed.
    expect(page.url(), `${leave}`).toBe(`${url}/`)
    await signOut(page)
    await page.getByRole('button', { name: look.phrases.log_in }).waitFor()
  }
  tenant.data.appSettings.auto_logout = false
  forgiveProblems(problems, /Not signed in|WebSocket|appRouter/)
})

/** A page that has all it needs, and asks the server for something only when a button is pressed. */
async function openLanguages(page: Page) {
  await page.goto('/workbench/languages')
  // The first digit may not be zero, so "12 default phrases" ends the wait while "0 default
  // phrases", shown before the data is there, would not.
  await page.getByText(/^[1-9]\d* default phrases/).waitFor()
}

test('a session that the server has ended leads to the sign-in form, which works at once', async ({
  page,
  look,
  random,
  problems,
  server,
}) => {
  const { tenant } = server
  const member = drawMember(tenant, random)
  await page.goto('/')
  await signIn(page, look, member)
  await page.goto('/notifications')
  await page.waitForLoadState('networkidle')
  // Counting starts after the page has settled, so the loads of the first sign-in and of the
  // opening are left out.
  let loads = 0
  page.on('load', () => loads++)
  await endSession(tenant, look, member, page)
  await signIn(page, look, member)
  // The end of the session and the new sign-in together take two loads. One more would mean that
  // the form did not work at once.
  expect(loads).toBe(2)
  expect(new URL(page.url()).pathname).toBe('/notifications')
  await expectProblems(problems, /Not signed in/)

  // the next morning
  tenant.sessions.revoke(member.id)
  await page.reload()
  await signIn(page, look, member)
  // The reload above is the third load, which leaves one for the sign-in.
  expect(loads).toBe(4)

  // The client must have its subscription before the server stops, or it would not lose a live
  // connection.
  await expect.poll(() => tenant.events.count('appSettingsChanged')).toBe(1)
  await server.stop()
  // The session ends while the server is down, so the client can learn of it only after the
  // restart.
  tenant.sessions.revoke(member.id)
  await server.restart()
  await signIn(page, look, member)
  forgiveProblems(problems, UNREACHABLE)
  forgiveProblems(problems, /WebSocket connection .* failed|Not signed in|status of 401/)
})

test('who opens another post after the end of a session is there after the sign-in, unless unsent words wait', async ({
  page,
  look,
  random,
  problems,
  server: { tenant, url },
}) => {
  const member = drawMember(tenant, random, { id: 2 })
  const words = drawWords(random)
  const { field } = chatOf(page)
  await openAs(page, tenant, member, CREW_CHAT)
  // The words are typed but not sent, so they exist in the browser alone when the session ends.
  await field.fill(words)
  await follow(page, '/posts/51')
  await endSession(tenant, look, member, page)
  await page.goto('/posts/50')
  await signIn(page, look, member)
  expect(page.url(), 'words wait in a chat alone').toBe(`${url}/posts/50`)
  await follow(page, CREW_CHAT)
  await field.waitFor()
  expect(await field.inputValue()).toBe(words)
  // Emptying the chat leaves the comment below as the only unsent text in the second half.
  await field.clear()
  await follow(page, '/posts/50')

  const { write, editor } = conversationOf(page)
  // A refused draft keeps the comment from being saved on the server. The sign-in must therefore
  // lead back to post 50, where the words wait, and not to post 51, which was opened last.
  tenant.reply('CreatePostCommentDraft', { error: 'Not now' })
  await write(words)
  await endSession(tenant, look, member, page)
  await page.goto('/posts/51')
  await signIn(page, look, member)
  await editor.filter({ hasText: words }).waitFor()
  expect(page.url()).toBe(`${url}/posts/50`)
  await expectProblems(problems, /Not signed in/)
  forgiveProblems(problems, /Not now|appRouter/)
})

test('tabs whose session has ended go over to the next one of another tab', { timeout: 90_000 }, async ({
  context,
  page,
  look,
  problems,
  server: { tenant },
}) => {
  const [first, second] = tenant.data.members
  await page.goto('/')
  await signIn(page, look, first!)
  // One tab has signed in itself, the other has found the session in the lasting store.
  const oldTabs = [page, await context.newPage()]
  // On this page the old tabs send nothing by themselves, so they do not notice the revoked
  // session before their button is pressed.
  for (const tab of oldTabs) await openLanguages(tab)
  tenant.sessions.revoke(first!.id)
  const newTab = await context.newPage()
  await newTab.goto('/')
  await signIn(newTab, look, second!)

  for (const tab of oldTabs) {
    // The wait is set up before the click, because a load that follows quickly could otherwise be
    // missed.
    const load = tab.waitForEvent('load')
    await tab.getByRole('button', { name: 'Set my language' }).click()
    await load
    // The tab has to settle first, or the next navigation could cut into requests that are still
    // running.
    await tab.waitForLoadState('networkidle')
    await tab.goto('/')
    await profileButton(tab, second!).waitFor()
  }

  // A sign-out reaches them at once. Who signs in there next finds nothing of the last member.
  await signOut(newTab)
  // Nothing is pressed in the old tabs here: the sign-out in the new tab alone must bring them to
  // the form.
  for (const tab of [newTab, ...oldTabs]) await tab.getByRole('button', { name: look.phrases.log_in }).waitFor()
  await signIn(page, look, first!)
  await expectProblems(problems, /Not signed in/)
})

/** A subscription without an element that would end it. */
const subscribeForever = (page: Page, appId: number, userId: number) =>
  page.evaluate(
    ([query, variables]) => {
      // biome-ignore lint/suspicious/noExplicitAny: the client that the page shows to developers
      ;(window as any).__APOLLO_CLIENT__.subscribe({ query, variables }).subscribe({})
    },
    [
      parse(
        'subscription Forever($appId: Int!, $userId: Int!) { notifyUser(appId: $appId, userId: $userId) { title } }',
      ),
      { appId, userId },
    ] as const,
  )

// The whole scenario runs once for each kind of connection, chosen by the setting below.
test.for([false, true])(
  'the next member in a tab gets nothing of the last one (AppSync: %s)',
  async (useAppSync, { page, look, random, server: { tenant } }) => {
    const { appSettings, members } = tenant.data
    appSettings.graphql_settings = { ...appSettings.graphql_settings, useAppSync }
    const first = drawMember(tenant, random, { id: members[0]!.id })
    const second = drawMember(tenant, random, { id: members[1]!.id })
    await page.goto('/')
    await signIn(page, look, first)
    const session = tenant.received('GetMySettings').at(-1)!.headers
    const key = `${session['x-vexlo-session-key']}`

    const listeners = () => tenant.events.count('notifyUser')
    // The first listener belongs to the client itself. The endless subscription must then raise
    // the count to two.
    await expect.poll(listeners).toBe(1)
    await subscribeForever(page, appSettings.vapp_id, first.id)
    await expect.poll(listeners).toBe(2)
    const title = `For you alone ${random()}`
    tenant.events.publish('notifyUser', { userId: first.id, title, body: '', route: '/posts/1' })
    await page.getByText(title).waitFor()
    await keepAnswer(page, first.username)
    const stored = await storedBy(page)
    // Both values must be found in the store now, or their absence after the sign-out would prove
    // nothing.
    for (const value of [key, first.username]) expect(stored).toContain(value)

    // Without this subscription the client would miss the change of settings that follows.
    await expect.poll(() => tenant.events.count('appSettingsChanged')).toBe(1)
    tenant.changeSettings({ app_name: 'Renamed' }) // which makes a new data client
    await expect.poll(() => page.title()).toBe('Renamed')
    // The count falls from two to one: the new data client has subscribed for itself, and the
    // endless subscription has gone with the old one.
    await expect.poll(listeners).toBe(1)
    await signOut(page)
    await page.getByRole('button', { name: look.phrases.log_in }).waitFor()
    // Sockets of both kinds are counted, so the check holds whichever of them the client has used.
    await expect.poll(() => [tenant.sockets.size, tenant.appSyncSockets.size]).toEqual([0, 0])
    const left = await storedBy(page)
    for (const value of [key, first.username]) expect(left).not.toContain(value)
    await page.getByText(title).waitFor({ state: 'detached' })

    // The log's length marks where the next member's requests begin, so that only those are
    // searched for the old key.
    const before = tenant.requests.length
    await signIn(page, look, second)
    await expect.poll(listeners).toBe(1)
    await page.waitForLoadState('networkidle')
    expect(JSON.stringify(tenant.requests.slice(before))).not.toContain(key)
    const caches = await page.evaluate(() => {
      // biome-ignore lint/suspicious/noExplicitAny: all clients that the page shows to developers
      const clients = (window as any)[Symbol.for('apollo.devtools')]
      return JSON.stringify(clients.map(({ cache }: ApolloClient) => cache.extract()))
    })
    // Finding the second member shows that the caches are filled. Empty ones would pass the next
    // check without meaning.
    expect(caches).toContain(second.displayName)
    expect(caches).not.toContain(first.username) // the name alone may stand in a conversation of both
    appSettings.graphql_settings.useAppSync = false
  },
)
