import type { BrowserContext, Page } from 'playwright-core'
import type { Tenant } from 'tenant/src/tenant'
import { expect } from 'vitest'
import { openAs } from '../member'
import { follow, profileButton } from '../page'
import { endHidden } from '../session/endHidden'
import { installPhoneShell } from '../session/phoneShell'
import { test } from '../test'
import { drawWords, writingOf } from '../writing'

type Member = Tenant['data']['members'][number]

/** Each shows the start page, and `restart` ends it while nobody sees it. */
const places = {
  async browser(page: Page, _: BrowserContext, tenant: Tenant, member: Member) {
    await openAs(page, tenant, member)
    return async function restart(last: Page) {
      const next = await endHidden(last)
      await next.goto('/')
      return next
    }
  },
  async 'phone shell'(page: Page, context: BrowserContext, { data, sessions }: Tenant, member: Member) {
    const keys = new URLSearchParams({ ...sessions.open(member.id), vapMainUrl: data.origin })
    await context.route('https://content.*/logos/*', (route) => route.fulfill({ contentType: 'image/png', body: '' }))
    await installPhoneShell(context, 'com.brevanto.all', `combrevantoall:///?${keys}`)
    await page.goto('/')
    await profileButton(page, member).waitFor()
    return async function restart(last: Page) {
      const next = await endHidden(last, { isApp: true })
      await next.addInitScript(() => {
        window.name = 'launched' // without the link
      })
      await next.goto('/')
      return next
    }
  },
}

test.for(Object.entries(places))(
  'where a %s ends while a post goes out, it is out once, or its draft opens again',
  { timeout: 120_000 },
  async ([, open], { context, page: first, random, server: { tenant } }) => {
    const restart = await open(first, context, tenant, tenant.data.members[0]!)
    let page = first
    for (const name of ['GetPost', 'PublishPost']) tenant.reply(name, { delay: 400 })
    for (const pause of [0, 500, 1200]) {
      const heading = drawWords(random, 2)
      const states = () => tenant.data.posts.flatMap((post) => (post.content.title === heading ? [post.draft] : []))
      const { begin, title, status, press } = writingOf(page)
      await begin('Lost and found')
      await title.fill(heading)
      await status.getByText('Draft Saved!').waitFor()
      await press('Publish')
      await page.waitForTimeout(pause)
      page = await restart(page)

      const next = writingOf(page)
      const isOut = async () => !states().includes(true)
      const isOpen = async () => (await next.title.count()) > 0 && (await next.title.inputValue()) === heading
      await expect.poll(async () => (await isOut()) || (await isOpen()), { message: `after ${pause} ms` }).toBe(true)
      if (!(await isOut())) await next.press('Publish')
      await next.expectClosed()
      await expect.poll(states).toEqual([false])
      await page.getByRole('navigation', { name: 'Menu' }).getByText('Home').click() // a room would be the next one's place
    }
  },
)

test.for(Object.entries(places))(
  'where a %s ends before a picture has arrived, or a private post begun, nothing of that is forgotten',
  async ([, open], { context, page: first, random, server: { tenant } }) => {
    const [ada, , , , eva] = tenant.data.members
    const restart = await open(first, context, tenant, ada!)
    const [heading, name] = [drawWords(random, 2), `${drawWords(random, 1)}.pdf`]
    tenant.hold(name)
    const writing = writingOf(first)
    const choose = (drawer: typeof writing.drawer) =>
      drawer
        .locator('input[type=file]')
        .last()
        .setInputFiles({ name, mimeType: 'application/pdf', buffer: Buffer.from(name) })
    await writing.begin('Lost and found')
    await writing.title.fill(heading)
    await writing.status.getByText('Draft Saved!').waitFor()
    await choose(writing.drawer)
    await writing.uploads.waitFor()

    const second = await restart(first)
    const { drawer, title, close, expectClosed } = writingOf(second)
    await drawer.getByText(`The file “${name}” didn’t arrive`).waitFor()
    expect(await title.inputValue()).toBe(heading)
    await choose(drawer)
    await drawer.getByText('didn’t arrive').waitFor({ state: 'detached' })
    await close('Discard draft')
    await expectClosed()

    // in a dead spot
    await follow(second, `/rooms/1/members/${eva!.id}`)
    await second.getByRole('button', { name: 'Send a private message' }).click()
    await title.waitFor()
    await second.route('**/graphql*', (route) => route.abort())
    await title.fill(heading)
    const third = await restart(second)
    const last = writingOf(third)
    await expect.poll(() => last.title.inputValue()).toBe(heading)
    await last.drawer.getByText(eva!.displayName).waitFor()
  },
)
