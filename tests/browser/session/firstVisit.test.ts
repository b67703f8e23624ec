import { expect } from 'vitest'
import { rgb } from '../look'
import { backgroundOf, brightness, signIn, textColorOf } from '../page'
import { expectProblems, test } from '../test'
import { openPage } from '../usedPages'

test("a first visit shows the tenant's own name, colours and phrases, and leads back to its address", async ({
  page,
  look,
  server: { tenant },
}) => {
  tenant.requests.length = 0
  await page.goto('/rooms/5')
  const button = page.getByRole('button', { name: look.phrases.log_in })
  await button.waitFor()

  const [request, ...others] = tenant.received('GET /app_settings.json')
  expect(others).toEqual([])
  expect(request?.url).toMatch(/\/app_settings\.json$/)
  expect(request?.headers).toMatchObject({ vv: '4', 'x-requested-with': 'XMLHttpRequest' })
  expect(Object.keys(request?.headers ?? {}).filter((name) => name.startsWith('x-vexlo'))).toEqual([])

  await expect.poll(() => page.title()).toBe(look.name)
  expect(await backgroundOf(button)).toBe(rgb(look.color))
  expect(await textColorOf(button)).toBe(look.isLight ? 'rgb(51, 51, 51)' : 'rgb(255, 255, 255)')

  await signIn(page, look, tenant.data.members[1]!)
  expect(new URL(page.url()).pathname).toBe('/rooms/5')
})

test.for([
  { system: 'dark', offered: true, shown: 'dark' },
  { system: 'dark', offered: false, shown: 'light' },
  { system: 'light', offered: true, shown: 'light' },
] as const)(
  'a $system system and dark mode offered: $offered give a $shown page',
  async ({ system, offered, shown }, { page, look, server: { tenant } }) => {
    tenant.data.appSettings.dark_mode_available = offered
    await page.emulateMedia({ colorScheme: system })
    await page.goto('/')
    const field = page.getByPlaceholder(look.phrases.login_msg_email_or_usr)
    const [background, text] = [brightness(await backgroundOf(field)), brightness(await textColorOf(field))]
    expect(background < text ? 'dark' : 'light').toBe(shown)
    expect(Math.abs(background - text)).toBeGreaterThan(120)
  },
)

test('a browser that cannot run the client shows the way to one that can', async ({ page }) => {
  await page.addInitScript('delete URL.canParse')
  await page.goto('/')
  await page.getByText("Your current browser isn't supported to run this app.").waitFor()
  expect(await page.getByRole('link', { name: 'Firefox' }).getAttribute('href')).toContain('mozilla.org')
  expect(await page.locator('#global-loader-container').isVisible()).toBe(false)
  const script = await page.evaluate(() => [...document.scripts].find(({ text }) => text.includes('canParse'))?.text)
  expect(script, 'words that old browsers read').not.toMatch(/=>|\?\.|`|\b(const|let)\b/)
})

test('a line that breaks off before the client has come is named, with the way to try again', async ({
  page,
  look,
  problems,
}) => {
  await page.route('**/assets/index*.js', (route) => route.abort())
  await page.goto('/')
  await page.getByRole('alert').getByText('check your connection').waitFor()
  expect(await page.locator('#global-loader-container').isVisible()).toBe(false)
  await page.unrouteAll()
  await page.getByRole('button', { name: 'Reload' }).click()
  await page.getByRole('button', { name: look.phrases.log_in }).waitFor()
  await expectProblems(problems, /ERR_FAILED/)
})

const phone = { userAgent: 'Mozilla/5.0 (iPhone; CPU iPhone OS 18_0 like Mac OS X)' }

test('on a phone the code of home waits for that of the sign-in form', async ({ browser, look, server }) => {
  const page = await openPage(browser, server.url, phone)
  const asked: string[] = []
  page.on('request', (request) => asked.push(request.url()))
  const isHomeAsked = () => asked.some((url) => url.includes('/assets/home-'))
  let release = () => {}
  const isReleased = new Promise<void>((done) => (release = done))
  await page.route('**/assets/LoginForm-*', async (route) => {
    await isReleased
    await route.continue()
  })
  await page.goto('/')
  await page.getByRole('main').waitFor()
  for (let times = 0; times < 5; times++) await page.evaluate(() => new Promise((done) => requestIdleCallback(done)))
  expect(isHomeAsked()).toBe(false)
  release()
  await page.getByRole('button', { name: look.phrases.log_in }).waitFor()
  await expect.poll(isHomeAsked).toBe(true)
})

test('a phone’s browser shows the sign-in at once where its tenant has no app, and else offers that first', async ({
  browser,
  look,
  server: { tenant, url },
}) => {
  const { appSettings } = tenant.data
  const page = await openPage(browser, url, phone)
  Object.assign(appSettings, { mobile_versions: { hide_mobile_overlay: [] }, mobile_info: null })
  await page.goto('/')
  await page.getByRole('button', { name: look.phrases.log_in }).click({ trial: true })
  appSettings.mobile_info = { apple_native_link: 'crew://app' }
  await page.reload()
  await page.locator('a[href^="crew://app"]').click({ trial: true })
})
