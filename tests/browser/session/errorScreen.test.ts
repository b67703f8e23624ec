import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { drawMember, openAs } from '../member'
import { signIn, watchQuestions } from '../page'
import { expectProblems, test } from '../test'
import { draftsOf, drawWords, writingOf } from '../writing'
import { openOnPhone, type phonePlaces, restartOnPhone } from './openOnPhone'

/** Nothing comes from the tenant, while the phone has the client's code. Returns what brings the line back. */
async function loseLine(page: Page) {
  const isOfData = ({ pathname }: URL) => /^\/(app_settings\.json|graphql)/.test(pathname)
  await page.context().route(isOfData, (route) => route.abort('internetdisconnected'))
  return () => page.context().unroute(isOfData)
}

test.for<{ place: (typeof phonePlaces)[number]; pressed: string; isOnline?: boolean }>([
  { place: 'app', pressed: 'nothing' },
  { place: 'app', pressed: 'Login' },
  { place: 'app', pressed: 'Reset Cache', isOnline: true }, // in a network that leads nowhere
  { place: 'browser', pressed: 'nothing' },
  { place: 'browser', pressed: 'Login' },
])(
  'a post from a dead spot outlasts a start without a line in a phone’s $place, where $pressed is pressed',
  { timeout: 60_000 },
  async ({ place, pressed, isOnline = false }, { browser, random, look, server: { tenant, url } }) => {
    const member = drawMember(tenant, random)
    const heading = drawWords(random)
    const path = '/notifications'
    let page = await openOnPhone(place, browser, tenant, member, path)
    const { begin, title } = writingOf(page)
    await begin('Lost and found')
    await title.waitFor()
    const mendLine = await loseLine(page)
    await title.fill(heading)

    const setOnline = (value: boolean) => Object.defineProperty(navigator, 'onLine', { value })
    await page.context().addInitScript(setOnline, isOnline)
    page = await restartOnPhone(page, path)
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
    if (place === 'browser') expect(page.url()).toBe(url + path)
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
