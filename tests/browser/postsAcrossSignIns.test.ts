/*
 * Checks that unfinished writing outlives a session: first a new post whose room was emptied, then
 * the edit of a published one. In both halves the session ends while there are unsaved words, the
 * same member signs in again, and the words must be back and publishable. Along the way the page
 * may not open a browser dialog, which watchQuestions records from the start.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { drawMember, openAs } from './member'
import { endSession, signIn } from './page'
import { expectProblems, forgiveProblems, test } from './test'
import { draftsOf, drawWords, writingOf } from './writing'

/** What the browser asks of its member. */
function watchQuestions(page: Page) {
  const asked: string[] = []
  page.on('dialog', (dialog) => {
    // Noted, then accepted, because an open dialog would block the page and the test would hang
    // instead of failing at the final check.
    asked.push(dialog.type())
    void dialog.accept()
  })
  return asked
}

test('a post without a room, and the edit of another, are there again after the next sign-in', {
  timeout: 90_000,
}, async ({ page, look, random, problems, server: { tenant } }) => {
  const ada = drawMember(tenant, random, { id: tenant.data.members[0]!.id })
  const [heading, body, change] = Array.from({ length: 3 }, () => drawWords(random))
  const post = tenant.data.posts.find(({ id }) => id === 50)!
  const asked = watchQuestions(page)
  await openAs(page, tenant, ada, `/posts/${post.id}`)
  const { drawer, title, text, press, begin, expectClosed } = writingOf(page)
  const { newest, replyToSaves } = draftsOf(tenant)

  // While saves fail with 503 the words exist in the page alone. The returned function ends the
  // refusal, so the call of refuseSaves() below lets saves through again.
  const refuseSaves = replyToSaves({ status: 503 })
  await begin('Lost and found')
  await title.fill(heading!)
  await text.click()
  await page.keyboard.type(body!)
  const room = drawer.getByRole('combobox', { name: 'Room' })
  // Emptying the room takes the title field away. The heading and the body have to be kept
  // although no field shows them.
  await room.press('Backspace')
  await title.waitFor({ state: 'detached' })
  refuseSaves()
  // Ends the session at the server only; the page learns of it with its next request.
  tenant.sessions.revoke(ada.id)
  await room.fill('Lost and found')
  await signIn(page, look, ada)
  await room.fill('Lost and found')
  await page.getByRole('option', { name: 'Lost and found' }).click()
  await expect.poll(() => title.inputValue()).toBe(heading)
  await expect.poll(() => text.textContent()).toBe(body)
  expect(new URL(page.url()).pathname).toBe(`/posts/${post.id}`)
  await expect.poll(newest).toEqual({ isDraft: true, title: heading, body: `<p>${body}</p>` })
  await press('Publish')
  await expectClosed()
  // Exactly one, so that the draft from before the sign-in and the one after it do not both become
  // posts.
  expect(tenant.data.posts.filter(({ content }) => content.title === heading)).toHaveLength(1)

  const article = page.getByRole('article').first()
  await page.goto(`/posts/${post.id}`)
  await article.getByRole('button', { name: 'Edit', exact: true }).click()
  const name = article.getByRole('textbox', { name: 'Title' })
  await name.fill(change!)
  await endSession(tenant, look, ada, page)
  await signIn(page, look, ada)
  await expect.poll(() => name.inputValue()).toBe(change)
  await article.getByRole('button', { name: 'Publish changes' }).click()
  await expect.poll(() => post.content.title).toBe(change)
  expect(asked).toEqual([])
  await expectProblems(problems, /Not signed in/)
  // The refused saves and the ended session leave messages that are expected here.
  forgiveProblems(problems, /Not signed in|session has ended|503/)
})
