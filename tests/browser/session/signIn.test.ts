/*
 * Follows a visitor through the ways of signing in: by password, by claiming a prepared account
 * and through an identity provider. The tests look at what the visitor sees and where they end up,
 * and also at what leaves the browser. For that they collect requests, logs and stored data while
 * the pages run, and search them at the end for keys and passwords that should not be there. The
 * server's list of sessions serves to tell whom a request speaks for.
 */
import { publishPost } from 'tests/publishPost'
import { expect } from 'vitest'
import { drawMember, storedBy } from '../member'
import { profileButton, sendSignIn, signIn } from '../page'
import { expectProblems, test } from '../test'

test('a visitor of a post signs in and is there, in this tab and the next', async ({
  context,
  page,
  look,
  random,
  server: { tenant, url },
}) => {
  const member = drawMember(tenant, random)
  const refusal = `Not you ${random()}`
  // The random part ties the text on the page to this very refusal.
  tenant.data.languageMap.login_error_message = refusal
  const post = await publishPost(tenant, { title: `Mine ${random()}` })
  post.userId = member.id
  // The query belongs to the address that must survive the wrong password and the sign-in, which
  // is why the whole address is compared below.
  const address = `${url}/posts/${post.id}?comment=${random()}`
  await page.goto(address)
  await sendSignIn(page, look, { ...member, password: 'wrong' })
  await page.getByText(refusal).waitFor()
  await signIn(page, look, member)
  expect(page.url()).toBe(address)

  // The socket opens some time after the sign-in, and its opening has to be in the log before the
  // log is examined.
  await expect.poll(() => tenant.received('websocket')).not.toEqual([])
  // The refused attempt has asked for a sign-in too, so the last such request is the one that
  // counts.
  const signedInAt = tenant.requests.findLastIndex(({ name }) => name === 'POST /login.json')
  const later = tenant.requests.slice(signedInAt + 1).filter(
    // pictures carry no keys, and a websocket shows its own once, as it opens
    ({ name, url }) => !name.startsWith('GET /cdn/') && (url !== 'ws' || name === 'websocket'),
  )
  // A websocket's opening shows its session in the body, other requests show theirs in the
  // headers.
  const senders = later.map(({ name, headers, body }) =>
    tenant.sessions.userOf(name === 'websocket' ? (body as Record<string, unknown>) : headers),
  )
  expect(senders).toEqual(later.map(() => member.id))

  await page.reload()
  await profileButton(page, member).waitFor()
  const second = await context.newPage()
  await second.goto(address)
  await profileButton(second, member).waitFor()
})

test('above a phone’s keyboard it can be read each time why a visitor isn’t let in, and a lost answer keeps nobody out', async ({
  page,
  look,
  random,
  problems,
  server: { tenant },
}) => {
  // Repeating the phrase makes the reason long enough to need several lines on a narrow screen.
  tenant.data.languageMap.login_error_message = `That is not you, or not your password: ${'please look again '.repeat(3)}`
  await page.setViewportSize({ width: 390, height: 300 })
  await page.goto('/login')
  const reason = page.getByRole('alert')
  // The whole box must lie within the window's height. In a window 300 high, a box from 20 to 90
  // is readable, one from 250 to 320 is not.
  const isReadable = () =>
    reason.evaluate((box) => {
      const { top, bottom } = box.getBoundingClientRect()
      return top >= 0 && bottom <= innerHeight
    })
  // The same name comes twice in a row because an unchanged reason must be brought into view again
  // as well.
  for (const username of ['nobody', 'nobody', 'no one']) {
    // Waiting for the answer keeps the alert of the previous round from being taken for the new
    // one.
    await Promise.all([
      page.waitForResponse(/\/login\.json$/),
      sendSignIn(page, look, { username, password: `${random()}` }),
    ])
    await reason.waitFor()
    await expect.poll(isReadable).toBe(true)
  }

  const account = { employeeId: `n-${random()}`, email: 'nia@b.example', phone: '017077', dateOfBirth: '05/17/1990' }
  tenant.data.preparedAccounts.push({ ...account, displayName: 'Nia' })
  await page.goto('/claim')
  // The server handles the request and creates its effect, but the browser sees a failed
  // connection. The client must get the visitor in although the answer is lost.
  await page.route('**/verifyjoinnow.json', async (route) => {
    await route.fetch()
    await route.abort()
  })
  const password = `${random()}`
  // The order is that of the form's inputs, which are filled by position. The password stands
  // twice for its repetition.
  const typed = [account.employeeId, account.dateOfBirth, account.email, account.phone, password, password]
  for (const [index, text] of typed.entries()) await page.getByRole('main').locator('input').nth(index).fill(text)
  await page.keyboard.press('Enter')
  await profileButton(page, { displayName: 'Nia' }).waitFor()
  await expectProblems(problems, /ERR_FAILED/)
})

test('a tenant keeps sessions out of the lasting store', async ({ page, look, random, server: { tenant } }) => {
  const member = drawMember(tenant, random)
  tenant.data.appSettings.prefer_session_storage = 1
  await page.goto('/')
  await signIn(page, look, member)
  const key = await page.evaluate(() => sessionStorage.getItem('session_key'))
  expect(key).toBeTruthy()
  // Neither a name with "_key" in it, such as "session_key", nor the key's value may stand in the
  // lasting store.
  expect(await page.evaluate(() => JSON.stringify({ ...localStorage }))).not.toMatch(new RegExp(`_key|${key}`))
  tenant.data.appSettings.prefer_session_storage = undefined
})

test('a member signs on at the identity provider and out there too, and a typed password goes nowhere', async ({
  context,
  page,
  look,
  random,
  identityProvider,
  server: { tenant, url },
}) => {
  const member = drawMember(tenant, random, { hasSingleSignOn: true })
  // Gathers console messages, the addresses and bodies of requests and the addresses of frames.
  // The listeners must be in place before the first navigation, or early traces would be lost.
  const told: string[] = []
  page.on('console', (message) => told.push(message.text()))
  page.on('request', (request) => told.push(request.url(), request.postData() ?? ''))
  page.on('framenavigated', (frame) => told.push(frame.url()))

  const wanted = `/posts/51?comment=${random()}`
  await page.goto(wanted)
  // Somebody else has signed in meanwhile, in another tab.
  const other = await context.newPage()
  await other.goto('/')
  await signIn(other, look, tenant.data.members[0]!)
  await other.close()
  await sendSignIn(page, look, member)
  // The first visit to the provider is broken off, and the second must still lead to the wanted
  // post.
  await page.getByRole('button', { name: 'Cancel' }).click()
  await page.getByText('did not tell us who you are').waitFor()
  await sendSignIn(page, look, member)
  await page.waitForURL(`${identityProvider.origin}/**`)
  await page.getByRole('button', { name: 'Continue' }).click()
  await page.waitForURL(`${url}/**`)
  await profileButton(page, member).waitFor()
  expect(page.url()).toBe(url + wanted)

  const session = tenant.received('GetMySettings').at(-1)!.headers
  const keys = [`${session['x-vexlo-session-key']}`, `${session['x-vexlo-shared-key']}`]
  const stored = await storedBy(page)
  // The keys have to be in the store before the sign-out, so that their absence afterwards means
  // something.
  for (const key of keys) expect(stored).toContain(key)
  told.push(stored)

  await page.goto('/logout')
  await page.getByRole('button', { name: 'Sign out Authenticator' }).click()
  await page.getByRole('button', { name: look.phrases.log_in }).waitFor()
  const left = await storedBy(page)
  for (const key of keys) expect(left).not.toContain(key)
  expect(tenant.sessions.userOf(session)).toBeUndefined()

  const logs = JSON.stringify([told, tenant.requests, identityProvider.requests])
  // A form encodes differently from a URL: "a b" becomes "a+b" here but "a%20b" with
  // encodeURIComponent. The empty name yields "=a+b", and slice(1) drops the equals sign.
  const inForm = `${new URLSearchParams([['', member.password]])}`.slice(1)
  for (const form of [member.password, encodeURIComponent(member.password), inForm]) expect(logs).not.toContain(form)
  for (const key of keys) expect(JSON.stringify(identityProvider.requests)).not.toContain(key)

  // The provider has forgotten the member and asks again.
  await sendSignIn(page, look, member)
  await page.getByRole('button', { name: 'Continue' }).waitFor()
})
