import { devices } from 'playwright-core'
import { expect } from 'vitest'
import { deliverReadyEvent, installNativeShell } from '../../nativeShell'
import { expectSound } from '../accessibility'
import { profileButton } from '../page'
import { test } from '../test'

test('a screen that waits for its owner is out of reach for every key and touch', async ({
  browser,
  server: { tenant, url },
}) => {
  const member = tenant.data.members[2]!
  const { userAgent, viewport, hasTouch } = devices['iPhone 13']!
  const context = await browser.newContext({ userAgent, viewport, hasTouch, baseURL: url })
  context.setDefaultTimeout(15_000)
  const keys = { main_domain: url, ...tenant.sessions.open(member.id) }
  await context.addInitScript(installNativeShell, { keys })
  await context.addInitScript(deliverReadyEvent)
  await context.addInitScript(
    (stored) => {
      for (const [key, value] of Object.entries(stored)) localStorage.setItem(key, value)
      const next = (event: string) =>
        new Promise<void>((done) => document.addEventListener(event, () => done(), { once: true }))
      const refused = () => next('refused').then(() => Promise.reject(new Error('Not you')))
      window.nativeShell!.biometrics = {
        kind: async () => 'face',
        verify: () => Promise.race([next('recognised'), refused()]),
      }
    },
    { ...keys, biometricsAuth: '"true"' },
  )
  await context.route('https://content.*/**', (route) => route.fulfill({ contentType: 'image/png', body: '' }))
  const page = await context.newPage()
  const tell = (event: string) => page.evaluate((name) => document.dispatchEvent(new Event(name)), event)
  const focused = () => page.evaluate(() => document.activeElement!.textContent)
  await page.goto('/')

  const lock = page.getByRole('dialog', { name: 'Please authorize for access.' })
  await lock.waitFor()
  for (const key of ['Escape', 'Escape', 'Escape', 'Tab', 'Enter']) await page.keyboard.press(key)
  const profile = await page.locator('[aria-haspopup=menu]').boundingBox()
  await page.touchscreen.tap(profile!.x + 5, profile!.y + 5)
  expect(await lock.count()).toBe(1)

  await tell('refused')
  const notice = page.getByRole('dialog', { name: 'Not you' })
  await notice.waitFor()
  await expectSound(page, notice, 'notice')
  for (let presses = 0; presses < 4; presses++) {
    await page.keyboard.press('Tab')
    expect(await notice.textContent()).toContain(await focused())
  }
  await notice.getByRole('button', { name: tenant.data.languageMap.try_again }).click()
  await lock.waitFor()
  await tell('recognised')
  await lock.waitFor({ state: 'detached' })

  await profileButton(page, member).click()
  await page.getByRole('menu').waitFor()
  await tell('resume')
  await tell('refused')
  await notice.getByRole('button', { name: tenant.data.languageMap.try_again }).click() // the menu doesn't cover it
  await context.close()
})
