/*
 * These tests end the browser or app on a phone in the middle of writing and look at what is there
 * after a restart. The first does so at several moments after the press on Publish, and accepts
 * either a published post or an open draft, but no loss and no second copy. The second ends it
 * while a file is still on its way, and again when a private message has just been begun without a
 * connection.
 */
import { expect } from 'vitest'
import { follow } from '../page'
import { openOnPhone, phonePlaces, restartOnPhone } from '../session/openOnPhone'
import { test } from '../test'
import { drawWords, writingOf } from '../writing'

test.for(phonePlaces)(
  'where a phone’s %s ends while a post goes out, it is out once, or its draft opens again',
  { timeout: 120_000 },
  async (place, { browser, random, server: { tenant } }) => {
    let page = await openOnPhone(place, browser, tenant, tenant.data.members[0]!)
    for (const name of ['GetPost', 'PublishPost']) tenant.reply(name, { delay: 400 })
    // With 400 ms for each reply, and if the two requests follow one another, the restart comes
    // before the first reply (0), between the two (500) or after both (1200).
    for (const pause of [0, 500, 1200]) {
      const heading = drawWords(random, 2)
      // One entry for each post with this heading: [true] is a draft and [false] a published post,
      // while two entries would be a duplicate.
      const states = () => tenant.data.posts.flatMap((post) => (post.content.title === heading ? [post.draft] : []))
      const { begin, title, status, press } = writingOf(page)
      await begin('Lost and found')
      await title.fill(heading)
      await status.getByText('Draft Saved!').waitFor()
      await press('Publish')
      await page.waitForTimeout(pause)
      page = await restartOnPhone(page)

      const next = writingOf(page)
      // An empty list would pass here too. The later check for exactly [false] makes sure that the
      // post exists, and exists once.
      const isOut = async () => !states().includes(true)
      const isOpen = async () => (await next.title.count()) > 0 && (await next.title.inputValue()) === heading
      await expect.poll(async () => (await isOut()) || (await isOpen()), { message: `after ${pause} ms` }).toBe(true)
      if (!(await isOut())) await next.press('Publish')
      await next.expectClosed()
      await expect.poll(states).toEqual([false])
      await page.getByRole('banner').waitFor()
      await follow(page, '/') // a room would be the next one's place
    }
  },
)

test.for(phonePlaces)(
  'where a phone’s %s ends before a picture has arrived, or a private post begun, nothing of that is forgotten',
  async (place, { browser, random, server: { tenant } }) => {
    const [ada, , , , eva] = tenant.data.members
    const first = await openOnPhone(place, browser, tenant, ada!)
    const [heading, name] = [drawWords(random, 2), `${drawWords(random, 1)}.pdf`]
    // The function that would release the upload is dropped, so nothing here lets the file arrive
    // before the restart.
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

    const second = await restartOnPhone(first)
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
    // From here on this page's GraphQL requests fail, so it can't save the new message that way.
    // The recipient and the file's name still have to be there after the restart.
    await second.route('**/graphql*', (route) => route.abort())
    await choose(drawer) // before a word is written
    const last = writingOf(await restartOnPhone(second))
    await last.drawer.getByText(eva!.displayName).waitFor()
    await last.drawer.getByText(`The file “${name}” didn’t arrive`).waitFor()
  },
)
