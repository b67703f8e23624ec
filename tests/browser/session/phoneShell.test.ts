import { listen } from 'tenant/src/listen'
import type { Tenant } from 'tenant/src/tenant'
import { publishPost } from 'tests/publishPost'
import { expect } from 'vitest'
import { drawMember, storedBy } from '../member'
import { askServer, profileButton, sendSignIn, signOut } from '../page'
import { expectProblems, forgiveProblems, test } from '../test'
import { draftsOf, drawWords, writingOf } from '../writing'
import { installPhoneShell, receivePush } from './phoneShell'

test('the phone shell keeps the session for a web view that lost its data, and a link counts only once', async ({
  context,
  page,
  look,
  server: { tenant, url },
}) => {
  const member = tenant.data.members[2]!
  const keys = new URLSearchParams({ ...tenant.sessions.open(member.id), vapMainUrl: url })
  const keyStore = await installPhoneShell(context, 'com.brevanto.all', `combrevantoall:///workbench?${keys}`)
  // Before it knows a tenant, the app shows the operator's logo.
  await context.route('https://content.*/logos/*', (route) => route.fulfill({ contentType: 'image/png', body: '' }))
  await page.goto('/')
  await page.getByRole('heading', { name: 'Workbench' }).waitFor()
  await expect.poll(() => keyStore.get('session_key')).toBe(keys.get('session_key'))

  const ready = page.waitForEvent('console', (message) => message.text() === 'onDeviceReady triggered')
  await page.reload()
  await ready
  await page.waitForTimeout(100) // an early link follows the ready event closely
  await profileButton(page, member).waitFor()

  await page.goto('/app_settings.json') // the app isn't running: it would end the session with its next request
  await context.clearCookies()
  await page.evaluate(() => {
    localStorage.clear()
    sessionStorage.clear()
  })
  await page.goto('/')
  await profileButton(page, member).waitFor()

  await signOut(page)
  const button = page.getByRole('button', { name: look.phrases.log_in })
  await button.waitFor()
  expect(keyStore.has('session_key')).toBe(false)
  await page.reload()
  await button.waitFor()
  expect(await page.evaluate(() => localStorage.getItem('session_key'))).toBeNull()

  const stored = await storedBy(page)
  const elsewhere = new URLSearchParams({
    ...tenant.sessions.open(member.id),
    vapMainUrl: url.replace('localhost', '127.0.0.1'),
  })
  const openLink = () =>
    page.evaluate((query) => window.handleOpenURL?.(`combrevantoall:///rooms?${query}`), `${elsewhere}`)
  await openLink()
  await page.waitForTimeout(200)
  expect(await storedBy(page), 'a link to another host that nobody here has asked for').toBe(stored)
  tenant.reply('GET /auth_servers/1/login.json', { body: { auth_servers: [{ type: 'saml20sp' }] } })
  await button.click()
  await sendSignIn(page, look, member)
  await page.getByText('Waiting...').waitFor()
  await page.reload() // the phone has ended the app meanwhile
  await button.waitFor()
  await openLink()
  await profileButton(page, member).waitFor()
})

test('on a phone a notice leads away from a post that is written, and another tenant finds nothing of it', {
  timeout: 90_000,
}, async ({ context, page, random, problems, server: { tenant, url } }) => {
  const member = drawMember(tenant, random)
  const [heading, published, unsent, notice, title] = Array.from({ length: 5 }, () => drawWords(random))
  const post = await publishPost(tenant, { title: title! })
  const linkOf = ({ sessions }: Tenant, vapMainUrl: string) =>
    `combrevantoall:///?${new URLSearchParams({ ...sessions.open(member.id), vapMainUrl })}`
  await context.route('https://content.*/logos/*', (route) => route.fulfill({ contentType: 'image/png', body: '' }))
  await installPhoneShell(context, 'com.brevanto.all', linkOf(tenant, url))
  await page.setViewportSize({ width: 390, height: 844 })
  await page.goto('/')
  await profileButton(page, member).waitFor()
  const { drawer, title: field, begin, press: pressInDrawer } = writingOf(page)
  const { newest, replyToSaves } = draftsOf(tenant)
  const question = page.getByRole('dialog').filter({ hasText: 'close your post creation' })
  const press = (name: string) => question.getByRole('button', { name }).click()

  await begin('Lost and found')
  await field.fill(heading!)
  await receivePush(page, notice!, `/posts/${post.id}`)
  await page.getByRole('button', { name: notice }).click()
  await press('Cancel')
  expect(await field.inputValue()).toBe(heading)
  await drawer.getByRole('button', { name: 'Close' }).first().press('Enter') // it asks, too, and its question goes with it
  await page.getByRole('button', { name: 'Keep draft' }).waitFor()
  await receivePush(page, 'Once more', `/posts/${post.id}`)
  await page.getByRole('button', { name: 'Once more' }).click()
  await press('Yes, close new post')
  await page.getByRole('article').getByText(title!).waitFor()
  await expect.poll(() => drawer.evaluate((element) => element.clientWidth)).toBe(0)
  expect(await page.getByRole('dialog').count()).toBe(0)
  expect(newest()).toMatchObject({ isDraft: true, title: heading })

  await begin('Lost and found')
  await field.fill(published!)
  await pressInDrawer('Publish')
  await page.getByRole('article').getByText(published!).waitFor() // unasked

  replyToSaves({ status: 503 })
  await page.getByRole('button', { name: 'New post' }).click() // for the same room
  await field.fill(unsent!)
  tenant.sessions.revoke(member.id)
  await askServer(page).catch(() => {}) // the page is on its way
  await page.getByText('Log In').waitFor()
  expect(await storedBy(page)).toContain(unsent)
  const other = await listen('dist-test')
  await page.evaluate((chosen) => localStorage.setItem('main_domain', chosen), other.url) // as the app finder does
  await page.evaluate((link) => window.handleOpenURL?.(link), linkOf(other.tenant, other.url))
  await profileButton(page, other.tenant.data.members.find(({ id }) => id === member.id)!).waitFor()
  expect(await storedBy(page)).not.toContain(unsent)
  expect(await drawer.getByRole('dialog').count()).toBe(0)
  expect(JSON.stringify(other.tenant.requests)).not.toContain(unsent)
  await other.stop()
  await expectProblems(problems, /Not signed in/)
  forgiveProblems(problems, /Not signed in|503/)
})
