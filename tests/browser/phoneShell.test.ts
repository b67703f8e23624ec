import { expect } from 'vitest'
import { profileButton, signOut } from './page'
import { installPhoneShell } from './phoneShell'
import { test } from './test'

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

  // Begun before the reload, since a message that came earlier than the waiting would be missed.
  const ready = page.waitForEvent('console', (message) => message.text() === 'onDeviceReady triggered')
  await page.reload()
  await ready
  await page.waitForTimeout(100) // an early link follows the ready event closely
  await profileButton(page, member).waitFor()

  await context.clearCookies()
  await page.evaluate(() => {
    localStorage.clear()
    sessionStorage.clear()
  })
  await page.reload()
  await profileButton(page, member).waitFor()

  await signOut(page)
  const button = page.getByRole('button', { name: look.phrases.log_in })
  await button.waitFor()
  expect(keyStore.has('session_key')).toBe(false)
  await page.reload()
  await button.waitFor()
  // The launch link still holds the old key, and a reload that took it again could put it back
  // here.
  expect(await page.evaluate(() => localStorage.getItem('session_key'))).toBeNull()
})
