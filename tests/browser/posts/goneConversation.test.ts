/*
 * Runs browser tests on a comment in progress whose room or post is deleted by a mutation outside
 * the page. In both, the thread shows an alert and the text stays so that it can be copied. One
 * test then leaves by clicking elsewhere, the other by discarding the draft.
 */
import { commentAs } from 'tests/commentAs'
import { expect } from 'vitest'
import { conversationOf } from '../conversation'
import { openAs } from '../member'
import { forgiveProblems, test } from '../test'
import { asksToLeave, changesSince, copyAll } from '../unsent'
import { drawWords } from '../writing'

const POST = 51
/** What was under way when the post went. */
const REFUSED = /Room Not found|No such post|takes no comments/

test('a comment whose room is deleted stays to be copied, and its author leaves it without a question', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const { members, posts, rooms, languageMap } = tenant.data
  const [words, more] = [drawWords(random), drawWords(random)]
  const post = posts.find(({ id }) => id === POST)!
  const room = rooms.find(({ id }) => id === post.roomId)!
  const path = `/rooms/${room.id}/posts/${POST}`
  await openAs(page, tenant, members[1]!, path)
  const { thread, editor, write } = conversationOf(page)
  await write(words!)
  // The first words have to be saved before the room goes, so that the draft exists on the server
  // and further typing is a change to it.
  await expect.poll(() => JSON.stringify(post.comments)).toContain(words)
  await page.keyboard.type(` ${more}`)
  await tenant.execute({ query: `mutation { deleteRoom(roomId: ${room.id}) { id } }` }, members[0]!.id)
  await thread.getByRole('alert').filter({ hasText: languageMap.comment_stays_unsent }).waitFor()

  // Counting starts after the alert: from here on neither typing nor deleting may change anything
  // in the tenant.
  const sent = changesSince(tenant)
  await page.keyboard.type('!')
  // Includes the mark typed after the alert, so the field has to remain editable.
  expect(await copyAll(page)).toBe(`${words} ${more}!`)
  expect(await thread.getByRole('button', { name: 'Comment', exact: true }).isDisabled()).toBe(true)
  expect(await thread.getByRole('button', { name: /^Comment: |drop files/ }).count()).toBe(0)
  expect(await asksToLeave(page)).toBe(false)
  await page.keyboard.press('Delete')
  // The editor has to keep the focus after the deletion and must not vanish.
  await editor.and(page.locator(':focus')).waitFor()
  expect(sent()).toEqual([])
  expect(new URL(page.url()).pathname).toBe(path)

  await page.locator('[data-rows] > *').nth(1).click()
  // Leaving brings up no dialog, although the comment was never published.
  await expect.poll(() => new URL(page.url()).pathname).toBe('/')
  expect(await page.getByRole('dialog').count()).toBe(0)
  forgiveProblems(problems, REFUSED)
})

test('an answer below a post that is deleted stays until it is discarded', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const { members, posts, languageMap } = tenant.data
  const [question, words] = [drawWords(random), drawWords(random)]
  const post = posts.find(({ id }) => id === 52)!
  await commentAs(tenant, members[0]!.id, post.id, question)
  await openAs(page, tenant, members[1]!, `/posts/${post.id}`)
  const { thread, editor, answer, press } = conversationOf(page)
  await answer(question)
  await editor.waitFor()
  await page.keyboard.type(words)
  // Run under the id of the post's own author, while the answer is being written by another
  // member.
  await tenant.execute({ query: `mutation { deletePost(postId: ${post.id}) { id } }` }, post.userId)
  await thread.getByRole('alert').filter({ hasText: languageMap.comment_stays_unsent }).waitFor()
  expect(await copyAll(page)).toBe(words)
  await press('Discard draft')
  // Once the draft is discarded nothing holds the page at the deleted post, and it moves on to the
  // list.
  await expect.poll(() => new URL(page.url()).pathname).toBe('/posts')
  forgiveProblems(problems, REFUSED)
})
