/*
 * Tests the quick search in the header: that it asks the server again after new posts, that a late
 * answer to an older text doesn't replace a newer one, and that a hit opened by keyboard moves the
 * focus into the post. Requests are held at two places to force an order that would otherwise
 * depend on speed: the search answer at the tenant, the scripts at the browser.
 */
import type { Request } from 'playwright-core'
import { publishPost } from 'tests/publishPost'
import { expect } from 'vitest'
import { openAs } from '../member'
import { tabTo } from '../page'
import { test } from '../test'
import { drawWords } from '../writing'

const SEARCH = 'GetKeywordSearchResults'

test('the quick search finds what was published since, and shows what belongs to its text', async ({
  page,
  random,
  server: { tenant },
}) => {
  // The counts give one word shared by both titles, and two words for each title's own part.
  const [word, first, second] = [1, 2, 2].map((count) => drawWords(random, count)) as [string, string, string]
  await openAs(page, tenant, tenant.data.members[0]!)
  const dialog = page.getByRole('dialog')
  const field = dialog.getByRole('textbox')
  const hit = (title: string) => dialog.getByText(title)
  const open = () => page.getByRole('banner').getByRole('button', { name: 'Search' }).click()
  await open()
  await field.fill(word)
  // The empty result comes first on purpose: the same word is searched again after publishing, and
  // an answer kept from this time would still show nothing.
  await dialog.getByText(/^Nothing was found/).waitFor()
  await page.keyboard.press('Escape')
  await dialog.waitFor({ state: 'detached' })

  const post = await publishPost(tenant, { title: `${word} ${first}` })
  await publishPost(tenant, { title: `${word} ${second}` })
  await open()
  await field.fill(word)
  await hit(first).waitFor()
  await hit(second).waitFor()

  // Who types on while the server is slow gets the answer to the first letters last.
  const asks = (keyword: string) => (request: Request) => !!request.postData()?.includes(`"${keyword}"`)
  // Two letters short: “lantern” would become “lante”. Both titles contain this beginning, so its
  // answer would list both posts.
  const letters = word.slice(0, -2)
  const late = page.waitForRequest(asks(letters))
  const answerLate = tenant.hold(SEARCH)
  await field.fill(letters)
  const request = await late
  // The request for the first letters has to have reached the server before the replies are set
  // anew, so that it is the one held back and the full text gets its answer at once.
  await expect.poll(() => JSON.stringify(tenant.received(SEARCH).at(-1)?.body)).toContain(`"${letters}"`)
  tenant.reply(SEARCH, {})
  const answer = page.waitForResponse((response) => asks(`${word} ${second}`)(response.request()))
  await page.keyboard.type(`${word.slice(-2)} ${second}`)
  await answer
  answerLate()
  await (await request.response())?.finished()
  // Two frames give the page time to draw the late answer. Counting at once could pass before a
  // wrong list had appeared.
  await page.evaluate(() => new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done))))
  // The full text matches the second title alone. Had the late answer won, the first would be
  // listed too.
  expect([await hit(second).count(), await hit(first).count()]).toEqual([1, 0])

  // by keyboard their reader goes on in the post, whose screen may be slow to come
  let release = () => {}
  const released = new Promise<void>((done) => {
    release = done
  })
  let held = 0
  // Scripts asked for from here on wait until release is called. The count proves that opening the
  // post did have to load one, so the slow case is really tested.
  await page.route(/assets\/.*\.js/, async (route) => {
    held++
    await released
    await route.continue()
  })
  await field.fill(first)
  await tabTo(page, dialog.getByRole('button', { name: first }))
  await page.keyboard.press('Enter')
  await dialog.waitFor({ state: 'detached' })
  await expect.poll(() => held).toBeGreaterThan(0)
  release()
  const article = page.getByRole('article').first()
  await article.getByRole('heading', { name: first }).waitFor()
  await page.locator('main + [aria-live]').getByText(first).waitFor({ state: 'attached' }) // for screen readers
  // One Tab from where the focus was put must land inside the article, not back at the top of the
  // page.
  await page.keyboard.press('Tab')
  await article.locator(':focus').waitFor()
  expect(new URL(page.url()).pathname).toBe(`/rooms/${post.roomId}/posts/${post.id}`)
  expect(await dialog.count()).toBe(0)

  await open() // and so they do in the one that is open already
  await field.fill(first)
  await tabTo(page, dialog.getByRole('button', { name: first }))
  await page.keyboard.press('Enter')
  await dialog.waitFor({ state: 'detached' })
  await page.keyboard.press('Tab')
  await article.locator(':focus').waitFor()
})
