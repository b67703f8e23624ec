/*
 * Follows an unfinished comment through whatever may interrupt it: leaving the page, a second
 * device, lost answers, a save that hangs and the end of the app on a phone. The tests break the
 * connection in chosen places, by routes in the browser or by holding replies on the server, and
 * restore it before they look at the outcome. They compare page and stored data to see that no
 * words are lost and that nothing is published twice or too early.
 */
import { commentAs } from 'tests/commentAs'
import { expect } from 'vitest'
import { conversationOf } from '../conversation'
import { openAs, openElsewhere } from '../member'
import { follow, letPass } from '../page'
import { openOnPhone, phonePlaces, restartOnPhone } from '../session/openOnPhone'
import { forgiveProblems, test } from '../test'
import { drawWords } from '../writing'

const POST = 51

test('a comment that is left in mid-sentence stands ready again, and is published once', async ({
  page,
  browser,
  random,
  problems,
  server: { tenant },
}) => {
  const [ada, ben] = tenant.data.members
  const [words, first, second, next, aside] = Array.from({ length: 5 }, () => drawWords(random))
  await openAs(page, tenant, ben!, `/posts/${POST}`)
  const { write, editor, comment, press, composer } = conversationOf(page)
  await write(words!)
  await page.getByRole('main').getByText('Night ferry').first().click()
  // Added while the writer is on another page, so on return the draft has to appear together with
  // comments it hasn't seen.
  for (const text of [first, second]) await commentAs(tenant, ada!.id, POST, text!)
  await page.goBack()
  await editor.filter({ hasText: words }).waitFor()
  for (const text of [first, second]) await comment(text!).waitFor()

  const phone = await openElsewhere(browser, tenant, ben!, `/posts/${POST}`)
  const onPhone = conversationOf(phone).editor.filter({ hasText: words })

  // the first page stands beside the phone, in full view
  await onPhone.press('ControlOrMeta+End')
  await phone.keyboard.type(` ${aside}`)
  const isSaved = () => tenant.data.posts.some(({ comments }) => JSON.stringify(comments).includes(aside!))
  // The phone's words must be on the server before time is moved on; otherwise the first page
  // would have nothing new to fetch.
  await expect.poll(isSaved, { timeout: 5000 }).toBe(true)
  await letPass(page, 60_000)
  await page.mouse.move(10, 10)
  await editor.filter({ hasText: aside }).waitFor()

  const reader = await openElsewhere(browser, tenant, ada!, `/posts/${POST}`)
  const seen = reader.getByText(words!)
  // Waiting for a comment that was there earlier shows that the thread has loaded, so the zero
  // below means that the draft is hidden from others.
  await conversationOf(reader).comment(second!).waitFor()
  expect(await seen.count()).toBe(0)
  await press('Comment')
  await seen.waitFor()
  await expect.poll(() => composer.textContent()).toBe('') // the others may see it first

  // it arrives, but neither the answer nor the news do, and nobody can ask for a while
  await write(next!)
  const returnToSockets = tenant.loseSockets()
  // The request is passed on to the server and only its answer is thrown away, so the comment is
  // published while its author's page sees a failure. Reads are cut off from that moment too,
  // which leaves the page unable to find out.
  await page.route('**/graphql?op=PublishPostComment', async (route) => {
    await page.route('**/graphql?op=GetPostCommentsPaginated', (read) => read.abort())
    await route.fetch()
    await route.abort()
  })
  await press('Comment')
  await page.getByText(tenant.data.languageMap.in_doubt!).waitFor()
  // Requests work again before the sockets return, so the page can find the comment by itself. The
  // box empties without another press of the button.
  await page.unrouteAll({ behavior: 'ignoreErrors' })
  returnToSockets()
  await expect.poll(() => composer.textContent()).toBe('')
  forgiveProblems(problems, /WebSocket connection|net::ERR_FAILED|Failed to fetch|isn’t clear yet/)
  for (const place of [page, reader]) await conversationOf(place).comment(next!).waitFor()
  const texts = () => page.getByRole('article').filter({ hasText: /w/ }).allInnerTexts()
  // Taken before the page is loaded anew. The same number afterwards shows that the page had
  // neither doubled nor dropped a comment.
  const before = (await texts()).length
  await page.reload()
  await comment(next!).waitFor()
  await expect.poll(async () => (await texts()).length).toBe(before) // the post may come after its comments
  for (const text of [words, next]) expect(await page.getByText(text!).count()).toBe(1)
  expect(await seen.count()).toBe(1)
})

test('a comment that is emptied while its draft is being saved does not go out, and its author writes on', async ({
  page,
  server: { tenant },
}) => {
  await openAs(page, tenant, tenant.data.members[1]!, '/posts/1')
  const { thread, editor, write, composer } = conversationOf(page)
  const { comments } = tenant.data.posts.find(({ id }) => id === 1)!
  const send = thread.getByRole('button', { name: 'Comment', exact: true })
  await write('First')
  await editor.and(page.locator(':focus')).waitFor()
  // With the first word saved, the draft exists on the server and the counts taken next don't
  // include its creation.
  await expect.poll(() => comments.at(-1)!.content.body).toContain('First')
  const countSent = (name: string) => tenant.received(name).length
  const [saves, publications] = ['SavePostCommentDraft', 'PublishPostComment'].map(countSent)
  const release = tenant.hold('SavePostCommentDraft')
  await page.keyboard.type(' words')
  // The save with the second word has arrived and is being held, so the press that follows meets a
  // save under way.
  await expect.poll(() => countSent('SavePostCommentDraft')).toBeGreaterThan(saves!)

  await send.dispatchEvent('click') // as by voice: the focus stays in the text
  await page.getByText('Posting comment...').waitFor()
  // Each press deletes one word back from the caret: "First words" becomes "First " and then
  // nothing.
  for (const _ of ['words', 'First']) await page.keyboard.press('Control+Backspace')
  await expect.poll(async () => (await editor.innerText()).trim()).toBe('')
  release()
  await page.getByText('Posting comment...').waitFor({ state: 'detached' })
  // The emptied text is saved over the old one and stays a draft. The publication under way must
  // give up instead of sending the words from before.
  await expect.poll(() => comments.at(-1)).toMatchObject({ draft: true, content: { body: '' } })
  expect(countSent('PublishPostComment')).toBe(publications)
  expect(await send.isDisabled()).toBe(true)

  await page.keyboard.type('Second thoughts') // where the focus still is
  await send.click()
  await expect.poll(() => comments.at(-1)).toMatchObject({ draft: false })
  await expect.poll(() => composer.textContent()).toBe('')
  expect(comments.at(-1)!.content.body).toContain('Second thoughts')
})

test.for(phonePlaces)(
  'a comment whose post is left in a dead spot outlasts the end of a phone’s %s, and a notice leads to it',
  async (place, { browser, random, server: { tenant } }) => {
    const words = drawWords(random)
    const first = await openOnPhone(place, browser, tenant, tenant.data.members[1]!)
    await follow(first, '/posts/51')
    const { composer, editor } = conversationOf(first)
    await composer.click()
    await editor.waitFor()
    const context = first.context()
    await context.route('**/graphql*', (route) => route.abort())
    // Starts to listen before the typing, since the failure may come at any time from then on. It
    // is awaited only after the page has been left.
    const isTried = first.waitForEvent('requestfailed', (request) => request.url().includes('CommentDraft'))
    await first.keyboard.type(words)
    await follow(first, '/notifications')
    await isTried
    await first.getByRole('heading', { name: "What's new" }).waitFor()
    // The connection is back before the restart, so what the notice leads to has to come from what
    // the phone kept.
    await context.unroute('**/graphql*')

    const second = await restartOnPhone(first)
    await second
      .locator('.toast-container')
      .getByRole('link', { name: /: Comments$/ })
      .tap()
    await conversationOf(second).editor.filter({ hasText: words }).waitFor()
  },
)
