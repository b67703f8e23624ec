/*
 * Checks that a draft survives being written in several places, by comparing the fields on each
 * page with the newest post in the tenant. The pages run on a clock the tests can push forward, so
 * pauses in typing cost no real time. The first test passes one draft between two pages and lets
 * hiding, showing and a long absence trigger saves and updates. The second moves and changes the
 * draft in the data itself while the page has it open. The third types without a pause until the
 * words have been saved.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { openAs, openElsewhere } from './member'
import { test } from './test'
import { draftsOf, drawWords, writingOf } from './writing'

/** As when somebody switches to another app or tab, or comes back. */
const setHidden = (page: Page, isHidden: boolean) =>
  page.evaluate((hidden) => {
    // The own property covers the browser's read-only one. It must be configurable, or the second
    // call for the same page would throw.
    Object.defineProperty(document, 'hidden', { value: hidden, configurable: true })
    Object.defineProperty(document, 'visibilityState', { value: hidden ? 'hidden' : 'visible', configurable: true })
    // Sent by hand, as redefining the properties fires no event, and only after both are set, so
    // that listeners read the new state.
    document.dispatchEvent(new Event('visibilitychange'))
  }, isHidden)

/** Longer than a draft waits for its author to pause, by the page's own clock. */
const pause = (page: Page) => page.clock.runFor(4000)

/** Types letter after letter without a pause, half a second each by the page's clock, until something is the case. */
async function typeUntil(page: Page, isDone: () => boolean | Promise<boolean>) {
  let letters = ''
  // Asked before each letter, so the result is empty if the thing is already the case. Sixty
  // letters at 500 ms make the half minute after which the test gives up.
  while (!(await isDone())) {
    await page.keyboard.type('a')
    await page.clock.runFor(500)
    letters += 'a'
    expect(letters.length, 'half a minute').toBeLessThan(60)
  }
  return letters
}

test('a draft that is written at two devices keeps the words of both, and shows them to who comes back', async ({
  page,
  browser,
  random,
  server: { tenant },
}) => {
  const [ada] = tenant.data.members
  const { newest, countSaves } = draftsOf(tenant)
  const [heading, start, addition, later, aside, last] = Array.from({ length: 6 }, () => drawWords(random))
  // Before the page opens, so that the page's timers are set on this clock from the beginning.
  await page.clock.install()
  await openAs(page, tenant, ada!)
  const desk = writingOf(page)
  await desk.begin('Lost and found')
  await desk.title.fill(heading!)
  await desk.text.click()
  await page.keyboard.type(start!)
  await pause(page)
  await expect.poll(newest).toMatchObject({ title: heading, body: `<p>${start}</p>` })

  const elsewhere = await openElsewhere(browser, tenant, ada!)
  await elsewhere.clock.install()
  const phone = writingOf(elsewhere)
  await phone.open(heading!)
  await phone.text.press('ControlOrMeta+End')
  await elsewhere.keyboard.type(` ${addition}`)
  // No pause is run first: the hiding itself should send the words, and soon, as the poll gives up
  // after 3 seconds.
  await setHidden(elsewhere, true)
  // Grows with each addition and stands for the text that both pages should end up with.
  let body = `${start} ${addition}`
  await expect.poll(newest, { timeout: 3000 }).toMatchObject({ body: `<p>${body}</p>` })

  // only the title is changed: what the save brings back shows, and nobody's caret moves
  await desk.title.press('End')
  await page.keyboard.type('!')
  await pause(page)
  // The desk's page had not yet seen the addition when it saved, and may not write its older text
  // over it.
  await expect.poll(newest).toMatchObject({ title: `${heading}!`, body: `<p>${body}</p>` })
  await expect.poll(() => desk.text.innerText()).toBe(body)
  await page.keyboard.type('?')
  // The question mark lands behind the exclamation mark only if the caret stayed at the end of the
  // title while the text was brought up to date.
  expect(await desk.title.inputValue()).toBe(`${heading}!?`)

  await setHidden(page, true)
  // Saved before the phone comes back, so that its return has a new title to fetch.
  await expect.poll(newest).toMatchObject({ title: `${heading}!?` })
  await setHidden(elsewhere, false)
  await expect.poll(() => phone.title.inputValue()).toBe(`${heading}!?`)
  await phone.text.press('ControlOrMeta+End')
  await elsewhere.keyboard.type(` ${later}`)
  await pause(elsewhere)
  body += ` ${later}`
  await expect.poll(newest).toMatchObject({ body: `<p>${body}</p>` })
  // Taken after the phone's last save, so a higher number below could only mean that showing the
  // draft had saved it again.
  const saves = countSaves()
  await setHidden(page, false)
  await expect.poll(() => desk.text.innerText()).toBe(body)
  expect(countSaves(), 'reading changes nothing').toBe(saves)

  // the first page has stood beside the second, in full view
  await phone.text.press('ControlOrMeta+End')
  await elsewhere.keyboard.type(` ${aside}`)
  await pause(elsewhere)
  body += ` ${aside}`
  await expect.poll(newest).toMatchObject({ body: `<p>${body}</p>` })
  await page.evaluate(() => {
    // Shifts the time of day by at least a minute without running any timers, as if the page had
    // merely stood there. Adding performance.now() keeps the time moving on from there.
    const start = Date.now() + 60_000
    Date.now = () => start + performance.now()
  })
  // The first sign of somebody at the page after that time; the words written elsewhere have to
  // show before anything is typed.
  await page.mouse.move(10, 10)
  await expect.poll(() => desk.text.innerText()).toBe(body)

  await desk.text.press('ControlOrMeta+End')
  await page.keyboard.type(` ${last}`)
  await desk.press('Publish')
  await desk.expectClosed()
  // Published with the additions of both pages in the order they were made.
  expect(newest()).toEqual({ isDraft: false, title: `${heading}!?`, body: `<p>${body} ${last}</p>` })
})

test('a draft that is moved at another device is written on without a break, and published where it is now', async ({
  page,
  random,
  server: { tenant },
}) => {
  const { newest } = draftsOf(tenant)
  await page.clock.install()
  await openAs(page, tenant, tenant.data.members[0]!)
  const { begin, title, text, drawer, press, expectClosed } = writingOf(page)
  const heading = drawWords(random)
  await begin('Lost and found')
  await title.fill(heading)
  await expect.poll(newest).toMatchObject({ title: heading })
  // Only after the title has been saved is the last post surely this draft.
  const post = tenant.data.posts.at(-1)!
  const move = (name: string) => {
    const { id, folders } = tenant.data.rooms.find((room) => room.name === name)!
    // Changes the post in place, as another device would through the server, and returns the
    // folder it now lies in.
    return Object.assign(post, { roomId: id, folderId: folders[0]!.id }).folderId
  }

  move('Crew lounge')
  await text.click()
  // The page learns of the move while letters are still coming; the letters are kept, because
  // their number depends on when that happens.
  const body = await typeUntil(page, async () => !!(await drawer.getByText('Crew lounge').count()))
  // Typed straight after the move has shown, without a new click: they reach the draft only if the
  // text kept its focus and caret.
  await page.keyboard.type('bc')
  await pause(page)
  await expect.poll(newest).toMatchObject({ body: `<p>${body}bc</p>` })

  const folderId = move('Timetables')
  // The text changes at the server too, after the page's last save. With three letters typed, the
  // page holds aaabc and the server aaad; as nothing is unsaved on the page, aaad is what has to
  // be published.
  post.content.form.body!.value = `<p>${body}d</p>`
  await press('Publish')
  await expectClosed()
  expect(newest()).toEqual({ isDraft: false, title: heading, body: `<p>${body}d</p>` })
  // The page last showed another room, and publishing may not carry the post back there.
  expect(post.folderId).toBe(folderId)
})

test('words reach the server while somebody types without a pause', async ({ page, random, server: { tenant } }) => {
  const { newest } = draftsOf(tenant)
  await page.clock.install()
  await openAs(page, tenant, tenant.data.members[0]!)
  const { begin, title, text } = writingOf(page)
  const heading = drawWords(random)
  await begin('Lost and found')
  await title.fill(heading)
  // The draft exists from here on, so what follows is about saving further words and not about
  // creating it.
  await expect.poll(newest).toMatchObject({ title: heading })
  await text.click()
  const start = drawWords(random)
  await page.keyboard.type(start)
  // Each letter comes half a second after the last, so waiting for a pause alone would never save.
  // The template turns a body not yet set into plain text that does not match, and the typing goes
  // on.
  await typeUntil(page, () => `${newest().body}`.includes(start))
})
