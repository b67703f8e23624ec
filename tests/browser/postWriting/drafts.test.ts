/*
 * Two tests drive the drawer in which a post is written over a connection whose replies are late,
 * and compare what the author typed with what the server holds. The first leaves while saves still
 * wait for their replies, then goes on in a second browser and discards there with a save held
 * back. The second lets the page go while a discard is under way.
 */
import { expect } from 'vitest'
import { openAs, openElsewhere } from '../member'
import { test } from '../test'
import { draftsOf, drawWords, writingOf } from '../writing'

test('a draft has every letter, however slow the line and however quickly its author leaves, until it is discarded', async ({
  page,
  browser,
  random,
  server: { tenant },
}) => {
  const [ada] = tenant.data.members
  const { countSaves, replyToSaves, newest } = draftsOf(tenant)
  const endDelay = replyToSaves({ delay: 4000 })
  await openAs(page, tenant, ada!)
  // Not awaited yet: the second browser opens while the first one types, and is needed only after
  // the draft has been kept.
  const second = openElsewhere(browser, tenant, ada!)
  const { begin, close, title, text, expectClosed } = writingOf(page)
  await begin('Dockyard', 'Inspections')

  const heading = drawWords(random)
  const [start, middle, end] = [drawWords(random), drawWords(random), drawWords(random)] as const
  const type = (words: string) => page.keyboard.type(words, { delay: 40 })
  await title.click()
  await type(heading)
  await expect.poll(countSaves).toBe(1)
  await text.click()
  await type(start)
  await expect.poll(countSaves).toBe(2)
  await type(middle)
  await title.press('End')
  await type('!')
  await text.press('ControlOrMeta+End')
  await type(end)
  await close('Keep draft')
  await expectClosed()
  const body = start + middle + end
  expect(newest()).toEqual({ isDraft: true, title: `${heading}!`, body: `<p>${body}</p>` })
  endDelay()

  const elsewhere = await second
  const there = writingOf(elsewhere)
  await there.open(heading)
  expect([await there.title.inputValue(), await there.text.innerText()]).toEqual([`${heading}!`, body])

  // The first addition goes out as save number before + 1 and is held; the second is typed
  // meanwhile. After the discard the count must still be before + 1, so the second addition never
  // went out and couldn't bring the draft back.
  const before = countSaves()
  const release = tenant.hold('UpdatePostDraft')
  await there.text.pressSequentially(end)
  await expect.poll(countSaves).toBe(before + 1)
  await there.text.pressSequentially(end)
  await there.close('Discard draft')
  release()
  await there.expectClosed()
  const row = elsewhere.getByRole('main').getByText(heading)
  await row.waitFor({ state: 'detached' })
  await elsewhere.reload() // whatever still waited would have been sent
  await elsewhere.getByRole('main').getByRole('button').first().waitFor()
  expect(await row.count()).toBe(0)
  expect(tenant.data.posts.filter(({ content, deleted }) => content.title === `${heading}!` && !deleted)).toEqual([])
  expect([countSaves(), tenant.received('DeletePost').length]).toEqual([before + 1, 1])
})

test.for(['reload', 'close'] as const)(
  'a draft that is discarded stays so on a slow line, also after a %s',
  async (way, { page, random, server: { tenant } }) => {
    const { newest } = draftsOf(tenant)
    await openAs(page, tenant, tenant.data.members[0]!)
    const { begin, press, question, title } = writingOf(page)
    const heading = drawWords(random)
    await begin('Lost and found')
    await title.fill(heading)
    await expect.poll(newest).toMatchObject({ title: heading, isDraft: true })
    const answer = tenant.hold('GetPost')
    // Any dialog that leaving brings up is accepted, otherwise it would hold up the reload.
    page.on('dialog', (dialog) => void dialog.accept())
    await press('Close')
    await question.getByRole('button', { name: 'Discard draft' }).click()
    // The discard has now asked for the post and is stuck on the held reply, so the page goes in
    // the middle of it.
    await expect.poll(() => tenant.received('GetPost').length).toBeGreaterThan(0)
    await page.context().newPage() // else the browser's context would go, too
    await page[way]()
    await expect.poll(newest).toMatchObject({ title: heading, isDraft: false })
    answer()
  },
)
