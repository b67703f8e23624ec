/*
 * Ends a member's session while a post is being written and checks what the editor shows, what the
 * server stores and what the browser still holds. In the first three tests words are kept from the
 * server, or its answer from the page, before the session ends; then the same member signs in
 * again and has to find the words where they belong. In the last one the member stays on the page
 * with an unfinished upload and then signs out, after which the words must be gone from the
 * browser.
 */
import { expect } from 'vitest'
import { drawMember, openAs, storedBy } from '../member'
import { askServer, chooseInProfileMenu, endSession, holdAnswer, signIn, watchQuestions } from '../page'
import { expectProblems, forgiveProblems, test } from '../test'
import { draftsOf, drawWords, writingOf } from '../writing'

test('a post without a room, and the edit of another, are there again after the next sign-in', {
  timeout: 90_000,
}, async ({ page, look, random, problems, server: { tenant } }) => {
  const ada = drawMember(tenant, random, { id: tenant.data.members[0]!.id })
  const [heading, body, change] = Array.from({ length: 3 }, () => drawWords(random))
  const post = tenant.data.posts.find(({ id }) => id === 50)!
  // Gathers the questions that come up on leaving; the list has to be empty at the end, through
  // both ends of the session.
  const asked = watchQuestions(page)
  await openAs(page, tenant, ada, `/posts/${post.id}`)
  const { drawer, title, text, press, begin, expectClosed } = writingOf(page)
  const { newest, replyToSaves } = draftsOf(tenant)

  // Saves are answered with 503 until the returned function is called, which keeps title and text
  // from the server while the post still has its room.
  const refuseSaves = replyToSaves({ status: 503 })
  await begin('Lost and found')
  await title.fill(heading!)
  await text.click()
  await page.keyboard.type(body!)
  const room = drawer.getByRole('combobox', { name: 'Room' })
  // Without a room the title field goes away. Waiting for that before saves work again makes sure
  // the words no longer have a room to be saved to, so they can't come back from a draft.
  await room.press('Backspace')
  await title.waitFor({ state: 'detached' })
  refuseSaves()
  await endSession(tenant, look, ada, page)
  await signIn(page, look, ada)
  // Choosing the room again brings the fields back, and their content has to be what was typed
  // before the sign-in.
  await room.fill('Lost and found')
  await page.getByRole('option', { name: 'Lost and found' }).click()
  await expect.poll(() => title.inputValue()).toBe(heading)
  await expect.poll(() => text.textContent()).toBe(body)
  // The sign-in must lead back to the address where the session ended.
  expect(new URL(page.url()).pathname).toBe(`/posts/${post.id}`)
  // With a room the post can be saved, so the words now turn up on the server as a draft too.
  await expect.poll(newest).toEqual({ isDraft: true, title: heading, body: `<p>${body}</p>` })
  await press('Publish')
  await expectClosed()
  // Publishing has to turn the draft into the post; a draft left beside it would make two with
  // this heading.
  expect(tenant.data.posts.filter(({ content }) => content.title === heading)).toHaveLength(1)

  const article = page.getByRole('article').first()
  await page.goto(`/posts/${post.id}`)
  await article.getByRole('button', { name: 'Edit', exact: true }).click()
  const name = article.getByRole('textbox', { name: 'Title' })
  // The changed title is not published before the session ends, so `post` still has the old one
  // and the field can be filled only from what the browser kept.
  await name.fill(change!)
  await endSession(tenant, look, ada, page)
  await signIn(page, look, ada)
  await expect.poll(() => name.inputValue()).toBe(change)
  await article.getByRole('button', { name: 'Publish changes' }).click()
  await expect.poll(() => post.content.title).toBe(change)
  expect(asked).toEqual([])
  await expectProblems(problems, /Not signed in/)
  forgiveProblems(problems, /Not signed in|503/)
})

test('a draft that the server has taken stays one, though its answer comes after the end of the session', async ({
  page,
  look,
  random,
  problems,
  server: { tenant },
}) => {
  const ada = drawMember(tenant, random, { id: tenant.data.members[0]!.id })
  const heading = drawWords(random)
  const drafts = () => tenant.data.posts.filter(({ content }) => content.title === heading)
  await openAs(page, tenant, ada)
  // The server creates the draft while the page hears nothing of it until `answer()` is called.
  const answer = await holdAnswer(page, 'CreatePostDraft')
  const { title, status, begin } = writingOf(page)
  await begin('Lost and found')
  await title.fill(heading)
  // The draft has to exist before the session is revoked, or the request itself would be turned
  // away.
  await expect.poll(() => drafts().length).toBe(1)
  // Revoking alone tells the page nothing; the request that follows runs into the ended session.
  tenant.sessions.revoke(ada.id)
  await askServer(page)
  await expectProblems(problems, /Not signed in/)
  // Let go after the session is over and before the next sign-in, which is the moment this test is
  // about.
  answer()
  await signIn(page, look, ada)
  await expect.poll(() => title.inputValue()).toBe(heading)
  await title.press('End')
  await page.keyboard.type('!')
  // The newest post takes the longer title, and below no post with the old one is left. Together
  // they show that the page went on with the draft it learned of late: a second draft would leave
  // the first under its old title.
  await expect.poll(() => tenant.data.posts.at(-1)!.content.title).toBe(`${heading}!`)
  await status.getByText('Draft saved').waitFor()
  expect(drafts()).toEqual([])
  forgiveProblems(problems, /Not signed in/)
})

test('words wait for their own draft, whatever is opened before it, and beside those of another post', {
  timeout: 90_000,
}, async ({ page, look, random, problems, server: { tenant } }) => {
  const ada = drawMember(tenant, random, { id: tenant.data.members[0]!.id })
  const [anton, berta, clara, last] = Array.from({ length: 4 }, () => drawWords(random, 2)) as string[]
  const { drawer, title, press, begin, close, expectClosed } = writingOf(page)
  const { replyToSaves } = draftsOf(tenant)
  const openDraft = (name: string) => page.getByRole('main').getByText(name).click()
  const notice = page.locator('.toast-container')
  const signInAgain = async () => {
    await endSession(tenant, look, ada, page)
    await signIn(page, look, ada)
  }
  await openAs(page, tenant, ada, '/posts?status=draft')
  for (const name of [anton, berta]) {
    await begin('Lost and found')
    await title.fill(name!)
    await close('Keep draft')
    await expectClosed()
  }
  await openDraft(anton!)
  // While saves fail, the words added to the first draft's title exist in the browser alone.
  const takeSaves = replyToSaves({ status: 503 })
  await title.fill(`${anton} ${last}`)
  // Holding the answer keeps the draft loading after the sign-in, so the editor is closed before
  // the kept words could be put back.
  const release = tenant.hold('GetPost')
  await signInAgain()
  takeSaves()
  await drawer.getByText('Loading draft').waitFor()
  await press('Close')
  await expectClosed()
  release()
  // The other draft must show its own title, not the words that wait for the first.
  await openDraft(berta!)
  await expect.poll(() => title.inputValue()).toBe(berta)
  await close('Keep draft')
  await expectClosed()

  await begin('Lost and found')
  // A new post starts empty although words of another are still waiting.
  expect(await title.inputValue()).toBe('')
  await title.fill(clara!)
  // Now two sets of words wait at once: those of the first draft and those of a post that has lost
  // its room. Both have to outlast the second sign-in.
  await drawer.getByRole('combobox', { name: 'Room' }).press('Backspace')
  await signInAgain()
  await drawer.getByRole('combobox', { name: 'Room' }).fill('Lost and found')
  await page.getByRole('option', { name: 'Lost and found' }).click()
  await expect.poll(() => title.inputValue()).toBe(clara)

  // The link in the notice leads to the draft whose words are still waiting. It has to vanish once
  // they are back in their field.
  await notice.getByRole('link', { name: 'Lost and found: Draft' }).click()
  await expect.poll(() => title.inputValue()).toBe(`${anton} ${last}`)
  await notice.getByRole('link').waitFor({ state: 'detached' })
  const titles = () => tenant.data.posts.slice(-3).map(({ content }) => content.title)
  // Comparing the last three posts in order also catches a copy, since one added at the end would
  // push the first title out.
  await expect.poll(titles).toEqual([`${anton} ${last}`, berta, clara])
  await expectProblems(problems, /Not signed in/)
  forgiveProblems(problems, /Not signed in|503/)
})

test('who stays with a file that can’t go along keeps all in sight, and leaves nothing behind by signing out', async ({
  page,
  look,
  random,
  problems,
  server: { tenant },
}) => {
  const ada = drawMember(tenant, random, { id: tenant.data.members[0]!.id })
  const [heading, file] = [drawWords(random), `${drawWords(random, 1)}.pdf`]
  const asked = watchQuestions(page, { staysFirst: true })
  await openAs(page, tenant, ada)
  const { drawer, title, uploads, begin } = writingOf(page)
  await begin('Lost and found')
  await title.fill(heading)
  // The upload stays unfinished until `finish()` at the end, so the file is still on its way when
  // the session ends.
  const finish = tenant.hold(file)
  const input = drawer.locator('input[type=file]').last()
  await input.setInputFiles({ name: file, mimeType: 'application/pdf', buffer: Buffer.from(file) })
  await uploads.first().waitFor()
  tenant.sessions.revoke(ada.id)
  await askServer(page)
  await page.getByRole('button', { name: 'Sign in again' }).waitFor()
  expect(await title.inputValue()).toBe(heading)
  // The same look into the browser's store is taken again after signing out; without finding the
  // heading here, its absence there would prove nothing.
  expect(await storedBy(page)).toContain(heading)
  await chooseInProfileMenu(page)
  await page.getByRole('button', { name: 'Leave it' }).click()
  await page.getByRole('button', { name: look.phrases.log_in }).waitFor()
  expect(await storedBy(page)).not.toContain(heading)
  expect(asked).toEqual(['beforeunload'])
  finish()
  await expectProblems(problems, /Not signed in/)
  forgiveProblems(problems, /Not signed in/)
})
