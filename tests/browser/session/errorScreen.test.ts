import { devices, type Page } from 'playwright-core'
import { expect } from 'vitest'
import { drawMember, openAs } from '../member'
import { signIn, watchQuestions } from '../page'
import { expectProblems, test } from '../test'
import { draftsOf, drawWords, writingOf } from '../writing'
import { endHidden } from './endHidden'
import { installPhoneShell } from './phoneShell'

/** Nothing comes from the tenant, while the phone has the client's code. Returns what brings the line back. */
async function loseLine(page: Page) {
  const isOfData = ({ pathname }: URL) => /^\/(app_settings\.json|graphql)/.test(pathname)
  await page.context().route(isOfData, (route) => route.abort('internetdisconnected'))
  return () => page.context().unroute(isOfData)
}

test.for([
  { isApp: true, pressed: 'nothing' },
  { isApp: true, pressed: 'Login' },
  { isApp: true, pressed: 'Reset Cache', isOnline: true }, // in a network that leads nowhere
  { isApp: false, pressed: 'nothing' },
  { isApp: false, pressed: 'Login' },
])(
  'a post from a dead spot outlasts a start without a line (in the phone shell: $isApp), where $pressed is pressed',
  { timeout: 60_000 },
  async ({ isApp, pressed, isOnline = false }, { browser, random, look, server: { tenant, url } }) => {
    const member = drawMember(tenant, random)
    const heading = drawWords(random)
    const context = await browser.newContext({ ...devices['Pixel 7'], baseURL: url })
    context.setDefaultTimeout(30_000)
    let page = await context.newPage()
    if (isApp) {
      const link = new URLSearchParams({ ...tenant.sessions.open(member.id), vapMainUrl: url })
      await context.route('https://content.*/logos/*', (route) => route.fulfill({ contentType: 'image/png', body: '' }))
      await installPhoneShell(context, 'com.brevanto.all', `combrevantoall:///notifications?${link}`)
      await page.goto('/')
    } else await openAs(page, tenant, member, '/notifications')
    const { begin, title } = writingOf(page)
    await begin('Lost and found')
    await title.waitFor()
    const mendLine = await loseLine(page)
    await title.fill(heading)

    page = await endHidden(page, { isApp })
    await page.addInitScript((onLine) => {
      window.name ||= 'launched' // without the link
      Object.defineProperty(navigator, 'onLine', { value: onLine })
    }, isOnline)
    await page.goto(isApp ? '/' : '/notifications')
    const message = page.getByText('Loading of app settings has failed.')
    await message.waitFor()
    if (pressed !== 'nothing')
      await Promise.all([page.waitForEvent('load'), page.getByRole('button', { name: pressed }).tap()])
    if (pressed === 'Login') await message.waitFor()
    await mendLine()
    if (pressed === 'Reset Cache') {
      await page.getByText('Get Access').waitFor()
      await page.evaluate((chosen) => localStorage.setItem('main_domain', chosen), url) // as the app finder does
      await page.reload()
    }
    if (pressed !== 'nothing') await signIn(page, look, member)
    await expect.poll(() => writingOf(page).title.inputValue()).toBe(heading)
    await expect.poll(draftsOf(tenant).newest).toMatchObject({ isDraft: true, title: heading })
    if (!isApp) expect(page.url()).toBe(`${url}/notifications`)
    await context.close()
  },
)

test('who signs in anew because a screen has failed finds what they were writing beside it', async ({
  page,
  random,
  look,
  problems,
  server: { tenant },
}) => {
  const member = drawMember(tenant, random)
  const heading = drawWords(random)
  const asked = watchQuestions(page)
  const body = 'export default () => { throw new Error("A screen has failed") }'
  await page.route(/\/CalendarView[^/]*\.js$/, (route) => route.fulfill({ contentType: 'text/javascript', body }))
  await openAs(page, tenant, member, '/calendar')
  await page.getByText('Aw snap!').waitFor()
  const { begin, title } = writingOf(page)
  await begin('Lost and found')
  const repair = draftsOf(tenant).replyToSaves({ status: 503 })
  await Promise.all([page.waitForResponse(/op=CreatePostDraft/), title.fill(heading)])
  await page.getByRole('button', { name: look.phrases.log_in }).press('Enter') // the drawer covers it
  await page.getByPlaceholder(look.phrases.login_password).waitFor()
  repair()
  await signIn(page, look, member)
  await expect.poll(() => title.inputValue()).toBe(heading)
  expect(await page.getByText('Aw snap!').count()).toBe(0)
  expect(asked).toEqual([])
  await expectProblems(problems, /A screen has failed/, /\b503\b/, /^\s+at /)
})
