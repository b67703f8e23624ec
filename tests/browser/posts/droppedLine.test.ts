/*
 * Runs browser tests on what a member keeps and sees when the connection drops and returns. The
 * line is cut in two ways: the browser is set offline, or the sockets are lost and GraphQL
 * requests aborted while the browser still believes itself connected. Each test gets the page into
 * a known state, cuts the line, mends it and then checks that text, further rows, focus or a
 * changed title are right without a reload. The network errors caused on the way are forgiven at
 * the end.
 */
import type { Locator, Page } from 'playwright-core'
import { expect } from 'vitest'
import { CREW_CHAT, chatOf } from '../chatting'
import { conversationOf } from '../conversation'
import { listOf } from '../feed'
import { openAs } from '../member'
import { clickBelowRows } from '../page'
import { forgiveProblems, test, UNREACHABLE } from '../test'
import { drawWords, writingOf } from '../writing'

/** Types letter by letter, as members do; the line is gone for two seconds in the midst of it. */
async function writeOverGap(page: Page, field: Locator, text: string) {
  const context = page.context()
  await field.click()
  // An odd length loses no letter: with 41 letters half is 20.5, which slice cuts down to 20 both
  // as an end and as a start.
  const half = text.length / 2
  await page.keyboard.type(text.slice(0, half), { delay: 30 })
  await context.setOffline(true)
  // Not awaited here, so that the two seconds run while the second half is being typed.
  const isBack = page.waitForTimeout(2000).then(() => context.setOffline(false))
  // The second half takes about 2.6 seconds whatever its length, so the line returns before the
  // last letters. With 40 letters, half is 20 and the delay 130 ms, which puts some 15 letters
  // into the gap and the rest after it.
  await page.keyboard.type(text.slice(half), { delay: 2600 / half })
  await isBack
}

test('no letter of a comment, a post or a message is lost while the line drops and returns', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const words = () => drawWords(random, 6)
  const [comment, message, title] = [words(), words(), words()]
  await openAs(page, tenant, tenant.data.members[1]!, '/posts/1')
  // dialogs get their code once the page has nothing else to do
  await page.waitForFunction(() => performance.getEntriesByType('resource').some(({ name }) => /ModalEntry/.test(name)))
  const { composer, editor } = conversationOf(page)
  await writeOverGap(page, composer, comment)
  expect(await editor.innerText()).toContain(comment)

  const { begin, title: titleField, close } = writingOf(page)
  await begin(tenant.data.rooms[0]!.name, 'General')
  await writeOverGap(page, titleField, title)
  expect(await titleField.inputValue()).toBe(title)
  await close('Discard draft')

  await page.goto(CREW_CHAT)
  const { field } = chatOf(page)
  await writeOverGap(page, field, message)
  expect(await field.inputValue()).toBe(message)
  forgiveProblems(problems, UNREACHABLE)
})

test('the notice of a lost line lies beside the field in which somebody looks for a room on a phone', async ({
  page,
  problems,
  server: { tenant },
}) => {
  await page.setViewportSize({ width: 390, height: 844 })
  await openAs(page, tenant, tenant.data.members[1]!, '/')
  await page.getByRole('banner').getByRole('button', { name: 'New post' }).click()
  await writingOf(page).drawer.getByRole('button', { name: 'Room' }).click()
  const field = page.getByRole('dialog', { name: 'Room' }).getByRole('combobox')
  await field.click()
  const { y, height } = (await field.boundingBox())!
  await page.context().setOffline(true)
  const notice = page.getByRole('dialog').filter({ hasText: 'internet connection is required' })
  // The notice has to begin at or below the lower edge of the field: for a field at 100 with a
  // height of 40, at 140 or further down.
  expect((await notice.boundingBox())!.y).toBeGreaterThanOrEqual(y + height)
  await page.context().setOffline(false)
  await notice.waitFor({ state: 'detached' })
  forgiveProblems(problems, UNREACHABLE)
})

test('further pages that the line has kept away come by themselves once it is back, and the focus stays', async ({
  page,
  problems,
  server: { tenant },
}) => {
  /** The browser takes itself for connected. */
  async function dropLine() {
    await page.route('**/graphql*', (route) => route.abort())
    const returnToSockets = tenant.loseSockets()
    return async () => {
      // Requests are let through before the sockets return, so that what the page asks for on
      // their return isn't aborted any more. Errors of route handlers that are still running are
      // ignored.
      await page.unrouteAll({ behavior: 'ignoreErrors' })
      returnToSockets()
    }
  }
  const unreachable = page.getByRole('main').getByText(/server can’t be reached/)
  const lena = tenant.data.members.find(({ username }) => username === 'lena.berg')!
  await openAs(page, tenant, lena, '/tasks')
  const more = page.getByRole('button', { name: 'Load more tasks' })
  await more.waitFor()
  const tasks = page.locator('main [data-rows] > *')
  const count = await tasks.count()
  const mend = await dropLine()
  await clickBelowRows(more)
  await unreachable.waitFor()
  // The focus is set while the message shows, so the check at the end covers the whole recovery.
  await more.focus()
  await mend()
  // Nobody clicks again after the line is mended, so more rows can only come from the page's own
  // new attempt.
  await expect.poll(() => tasks.count(), { timeout: 20_000 }).toBeGreaterThan(count)
  await unreachable.waitFor({ state: 'detached' })
  // Compares the element itself: a button that was replaced by a new one of the same name would
  // have lost the focus.
  expect(await more.evaluate((button) => button === document.activeElement)).toBe(true)

  await page.getByRole('navigation', { name: 'Menu' }).getByRole('link', { name: 'Home' }).click()
  const { panel, titles } = listOf(page)
  await expect.poll(async () => (await titles()).length).toBe(30)
  const mendAgain = await dropLine()
  // Scrolls anew at each poll, until the end of the list is reached and the failed request has
  // brought up its message.
  const scrollOn = async () => {
    await panel.evaluate((feed) => feed.scrollTo(0, feed.scrollHeight)) // rows may grow as they come into view
    return unreachable.count()
  }
  await expect.poll(scrollOn).toBe(1)
  await mendAgain()
  await expect.poll(async () => (await titles()).length, { timeout: 20_000 }).toBeGreaterThan(30)
  forgiveProblems(problems, /WebSocket connection|ERR_FAILED|Failed to fetch/)
})

test('what a colleague has changed while the line was gone shows, though the first answer after that gets lost, too', async ({
  page,
  problems,
  random,
  server: { tenant },
}) => {
  const post = tenant.data.posts.find(({ id }) => id === 1)!
  await openAs(page, tenant, tenant.data.members[1]!, '/posts/1')
  await page.getByRole('heading', { name: post.content.title }).waitFor()
  const returnToSockets = tenant.loseSockets()
  // Written straight into the data while the sockets are gone, so the page has to ask for the post
  // again to learn of it.
  post.content.title = drawWords(random)
  let lost = 0
  // Set up before the sockets return, so that the first request after that already meets it. The
  // counter is 0 and 1 for the two requests that are aborted; the third goes through.
  await page.route('**/graphql?op=GetPost', (route) => (lost++ < 2 ? route.abort() : route.continue()))
  returnToSockets()
  await page.getByRole('heading', { name: post.content.title }).waitFor()
  expect(await page.getByRole('alert').count()).toBe(0)
  forgiveProblems(problems, /WebSocket connection|ERR_FAILED|Failed to fetch/)
})
