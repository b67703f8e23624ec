/*
 * Follows the draft of a post that its author writes at two devices, or that changes on the server
 * while it is open. Pages are driven through writingOf, and the outcome is read from the tenant's
 * posts. The first two tests install a clock in the pages, so that time can be run on without
 * waiting for it; the third keeps real time and slows every GraphQL request down. Where two
 * versions can't be joined, the tests answer the question that is put to the author.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { openAs, openElsewhere } from '../member'
import { letPass, setHidden } from '../page'
import { test } from '../test'
import { draftsOf, drawWords, writingOf } from '../writing'

const listOfDrafts = '/posts?status=draft'

/** Longer than a draft waits for its author to pause, by the page's own clock. */
const pause = (page: Page) => page.clock.runFor(4000)

/** Types letter after letter without a pause, half a second each by the page's clock, until something is the case. */
async function typeUntil(page: Page, isDone: () => boolean | Promise<boolean>) {
  let letters = ''
  // Asked before each letter, so the result is empty if the thing is the case from the start. The
  // caller gets exactly the letters that were typed.
  while (!(await isDone())) {
    await page.keyboard.type('a')
    await page.clock.runFor(500)
    letters += 'a'
    // Sixty letters at half a second each make the thirty seconds, and the sixtieth fails the
    // test.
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
  await page.clock.install()
  await openAs(page, tenant, ada!)
  const desk = writingOf(page)
  await desk.begin('Lost and found')
  await desk.title.fill(heading!)
  await desk.text.click()
  await page.keyboard.type(start!)
  await pause(page)
  await expect.poll(newest).toMatchObject({ title: heading, body: `<p>${start}</p>` })

  const elsewhere = await openElsewhere(browser, tenant, ada!, listOfDrafts)
  await elsewhere.clock.install()
  const phone = writingOf(elsewhere)
  await elsewhere.getByRole('main').getByText(heading!).click()
  await phone.text.press('ControlOrMeta+End')
  await elsewhere.keyboard.type(` ${addition}`)
  // Hiding the page has to save by itself: its clock isn't run on, and the save must be there
  // within three seconds.
  await setHidden(elsewhere, true)
  // Grows with each addition and is what the text has to be at both devices from here on.
  let body = `${start} ${addition}`
  await expect.poll(newest, { timeout: 3000 }).toMatchObject({ body: `<p>${body}</p>` })

  // only the title is changed: what the save brings back shows, and nobody's caret moves
  await desk.title.press('End')
  await page.keyboard.type('!')
  await pause(page)
  await expect.poll(newest).toMatchObject({ title: `${heading}!`, body: `<p>${body}</p>` })
  await expect.poll(() => desk.text.innerText()).toBe(body)
  // Typed without placing the caret again. It has to follow the '!', although the other device's
  // words have just come into the text.
  await page.keyboard.type('?')
  expect(await desk.title.inputValue()).toBe(`${heading}!?`)

  await setHidden(page, true)
  await expect.poll(newest).toMatchObject({ title: `${heading}!?` })
  // Coming back into view is enough to fetch the newest title.
  await setHidden(elsewhere, false)
  await expect.poll(() => phone.title.inputValue()).toBe(`${heading}!?`)
  await phone.text.press('ControlOrMeta+End')
  await elsewhere.keyboard.type(` ${later}`)
  await pause(elsewhere)
  body += ` ${later}`
  await expect.poll(newest).toMatchObject({ body: `<p>${body}</p>` })
  // Counted before the desk is shown again. Taking over the newer text must not be sent back as a
  // change.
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
  await letPass(page, 60_000)
  // The desk was never hidden this time, so coming into view can't be what fetches the words.
  // After a minute, a movement of the mouse has to do.
  await page.mouse.move(10, 10)
  await expect.poll(() => desk.text.innerText()).toBe(body)

  await desk.text.press('ControlOrMeta+End')
  await page.keyboard.type(` ${last}`)
  await desk.press('Publish')
  await desk.expectClosed()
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
  const post = tenant.data.posts.at(-1)!
  // Moves the post in the tenant's data, behind the back of the open page, to the first folder of
  // the named room.
  const move = (name: string) => {
    const { id, folders } = tenant.data.rooms.find((room) => room.name === name)!
    return Object.assign(post, { roomId: id, folderId: folders[0]!.id }).folderId
  }

  move('Crew lounge')
  await text.click()
  // Three letters on the server show that a save happened in the middle of the typing.
  const hasCome = () => `${newest().body}`.includes('aaa') // though nobody pauses
  const body = await typeUntil(page, async () => hasCome() && !!(await drawer.getByText('Crew lounge').count()))
  // Goes on right after the room has changed on the page. With nine letters typed before,
  // 'aaaaaaaaabc' must be saved, so neither the caret nor a letter was lost.
  await page.keyboard.type('bc')
  await pause(page)
  await expect.poll(newest).toMatchObject({ body: `<p>${body}bc</p>` })

  const folderId = move('Timetables')
  // The text is changed on the server too, so publishing now meets a version this page hasn't seen
  // and has to ask.
  post.content.form.body!.value = `<p>${body}d</p>`
  await press('Publish')
  // Taking the other version only replaces the text here. The post stays a draft until Publish is
  // pressed again, so its author sees what goes out.
  await page.getByRole('button', { name: 'Take the other one' }).click()
  await expect.poll(() => text.innerText()).toBe(`${body}d`)
  expect(newest()).toMatchObject({ isDraft: true })
  await press('Publish')
  await expectClosed()
  expect(newest()).toEqual({ isDraft: false, title: heading, body: `<p>${body}d</p>` })
  expect(post.folderId).toBe(folderId)
})

/** Everything takes a moment on its way to the server, and back. */
async function slowDown(page: Page) {
  const wait = () => new Promise((done) => setTimeout(done, 150))
  await page.route('**/graphql*', async (route) => {
    // Waits 150 ms before the request is passed on and again before its answer is, so two devices
    // can act while the other's news is still on its way.
    await wait()
    const response = await route.fetch().catch(() => undefined)
    await wait()
    await (response ? route.fulfill({ response }) : route.abort()).catch(() => {}) // the page may have gone
  })
}

test('on a slow line, no word of two devices is lost or goes out unseen, and what is published stays', async ({
  page,
  browser,
  random,
  problems,
  server: { tenant },
}) => {
  const [ada] = tenant.data.members
  const { id: folderId } = tenant.data.rooms.find(({ name }) => name === 'Lost and found')!.folders[0]!
  const query = 'mutation ($input: CreatePostInput!) { createPostDraft(input: $input) { id } }'
  async function draw() {
    const [heading, start] = [drawWords(random, 2), drawWords(random, 2)]
    const content = { title: heading, form: { body: { value: `<p>${start}</p>` } } }
    // Made by a request in the member's name instead of in the editor, which leaves the draft
    // closed at both devices.
    await tenant.execute({ query, variables: { input: { folderId, content } } }, ada!.id)
    const post = tenant.data.posts.at(-1)!
    // Reads the text at the moment of the call, from the draft itself unless another post is
    // given.
    return { heading, start, post, bodyOf: (each = post) => `${each.content.form.body!.value}` }
  }
  const shared = await draw()
  // The drafts are made one after the other. Drawn at the same time, they could each take the
  // wrong post for their own, as the last in the list is picked.
  const ends = { Publish: await draw(), Schedule: await draw(), Discard: await draw() }

  const opened = openElsewhere(browser, tenant, ada!, listOfDrafts)
  await openAs(page, tenant, ada!, listOfDrafts)
  const elsewhere = await opened
  const [desk, phone] = [writingOf(page), writingOf(elsewhere)]
  // Only after both pages have opened, so that just the writing is slow.
  await Promise.all([page, elsewhere].map(slowDown))
  const open = ({ heading }: typeof shared) =>
    Promise.all(
      [page, elsewhere].map(async (each) => {
        await each.getByRole('navigation', { name: 'Menu' }).getByText('Drafts').click()
        await each.getByRole('main').getByText(heading).click()
        // Both devices must have the text before anyone types, so that they start from the same
        // version.
        await writingOf(each).text.waitFor()
      }),
    )
  const answer = (name: string) => page.getByRole('dialog').getByRole('button', { name, exact: true }).click()
  const typeAtEnd = async (at: typeof desk, words: string) => {
    await at.text.press('ControlOrMeta+End')
    await at.text.pressSequentially(` ${words}`)
  }

  // who types on at the phone doesn't have yet what was written at the desk
  await open(shared)
  const [theirs, own] = [drawWords(random, 2), drawWords(random, 2)]
  await typeAtEnd(desk, theirs)
  // The desk's words are saved now, while the phone still shows the text without them.
  await desk.close('Keep draft')
  await desk.expectClosed()
  await typeAtEnd(phone, own)
  const question = elsewhere.getByRole('dialog').filter({ hasText: 'Which version' })
  await question.getByText(theirs).waitFor()
  await elsewhere.keyboard.type(' too') // before they have seen it
  await question.getByRole('button', { name: 'Keep the one here' }).click()
  await phone.press('Publish')
  await phone.expectClosed()
  // The answer decides for the phone's version as a whole: it has the words typed while the
  // question was up, and none of the desk's.
  expect(shared.bodyOf()).toBe(`<p>${shared.start} ${own} too</p>`)

  // In each round the phone ends the draft in one of three ways while the desk is still typing
  // into it.
  for (const [end, draft] of Object.entries(ends)) {
    const { heading, start, post, bodyOf } = draft
    await open(draft)
    const [last, later] = [drawWords(random, 2), drawWords(random, 2)]
    if (end !== 'Discard') await typeAtEnd(phone, last)
    // Not awaited yet, so that the desk's typing and the end of the draft overlap.
    const typing = typeAtEnd(desk, later)
    if (end === 'Discard') await phone.close('Discard draft')
    else await phone.press(end)
    if (end === 'Schedule') {
      await elsewhere.getByRole('menuitem', { name: 'Schedule' }).click()
      await elsewhere.getByRole('button', { name: 'Tomorrow morning' }).click()
    }
    await typing
    await phone.expectClosed()
    // Whatever the desk is typing must not get in. With start 'a b', last 'c d' and later 'e f', a
    // published or scheduled post holds 'a b c d', a discarded one 'a b'.
    const body = end === 'Discard' ? `<p>${start}</p>` : `<p>${start} ${last}</p>`
    expect(bodyOf()).toBe(body)

    await desk.press('Publish')
    if (end === 'Publish') {
      // The desk's words move into the editor of the published post, which itself stays as it is
      // until the changes are published.
      await answer('Edit that post')
      await desk.expectClosed()
      const open = page.getByRole('article').first()
      await open.getByText(later).waitFor()
      expect(bodyOf()).toBe(body)
      await open.getByRole('button', { name: 'Publish changes' }).click()
      // The question shows the words that the desk never had, before its author decides to replace
      // them.
      await page.getByRole('dialog').getByText(last).waitFor()
      await answer('Publish mine')
      await open.getByRole('button', { name: 'Edit', exact: true }).waitFor()
      expect(bodyOf()).toBe(`<p>${start} ${later}</p>`)
      // There is still one post in this round, so the checks for a second one don't apply.
      continue
    }
    // After a discard, the desk publishes a new post without being asked.
    if (end === 'Schedule') await answer('Publish a new one')
    await desk.expectClosed()
    // There must be exactly two posts with this heading: the one the phone ended, untouched, and a
    // new one with the desk's text.
    const [first, second, ...others] = tenant.data.posts.filter(({ content }) => content.title === heading)
    expect([first, others]).toEqual([post, []])
    expect([bodyOf(), bodyOf(second)]).toEqual([body, `<p>${start} ${later}</p>`])
    // Discarding leaves a draft that is marked as deleted, [true, false, true]; scheduling leaves
    // a post that is no draft any more but has a date to come, [false, true, false].
    expect([post.draft, !!post.scheduledDraft, !!post.deleted]).toEqual([
      end === 'Discard',
      end === 'Schedule',
      end === 'Discard',
    ])
  }
  expect(problems).toEqual([])
})
