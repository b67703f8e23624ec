/*
 * Has the server refuse four operations in turn and checks that each control changes at once,
 * returns to its former state after the refusal, and leaves a single message about it. After that,
 * a comment's attachments are downloaded as one archive, whose contents and request are examined.
 */
import { readFile } from 'node:fs/promises'
import { expect } from 'vitest'
import { conversationOf } from '../conversation'
import { openAs } from '../member'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

const POST = 51
/** Ada's, with two files. */
const COMMENT = 5168

test('what the server refuses looks as before again, and nothing claims that it worked', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const [, ben] = tenant.data.members
  const { content } = tenant.data.posts.find(({ id }) => id === POST)!.comments.find(({ id }) => id === COMMENT)!
  const words = drawWords(random)
  content.body = `<p>${words}</p>`
  await openAs(page, tenant, ben!, `/posts/${POST}`)
  const post = page.getByRole('article').first()
  const comment = conversationOf(page).comment(words)
  await comment.waitFor()

  const like = { name: 'Like', exact: true }
  const switchInMenu = async () => {
    await post.getByRole('button', { name: 'More' }).click()
    await page.getByRole('menuitemcheckbox', { name: 'Enable comments' }).click()
  }
  const toasts = page.locator('.toast-container > * > *')
  // A control is pressed by a click unless a third entry says otherwise. Comments are switched off
  // through the menu, while the switch on the page is the one that is watched.
  for (const [operation, control, press = () => control.click()] of [
    ['SubscribeToPost', post.getByRole('button', { name: 'Subscribe' })],
    ['DisableComments', page.getByRole('switch', { name: 'Allow comments' }), switchInMenu],
    ['LikePost', post.getByRole('button', like)],
    ['LikeComment', comment.getByRole('button', like)],
  ] as const) {
    const state = () => control.locator('..').ariaSnapshot()
    const before = await state()
    const reason = drawWords(random)
    // The answer is held back until answer() is called. Without that, the refusal could undo the
    // change before the test has seen it.
    const answer = tenant.hold(operation, { error: reason })
    await press()
    await expect.poll(state, { message: operation }).not.toBe(before)
    answer()
    await expect.poll(state, { message: operation }).toBe(before)
    await expectProblems(problems, new RegExp(reason))
    // Exactly one message may be there, which is why each round closes its own before the next
    // begins.
    await expect
      .poll(() => toasts.allInnerTexts())
      .toEqual([`An error occurred when trying to "${operation}".\nYour changes have been reverted.`])
    await toasts.getByRole('button').click()
    await toasts.waitFor({ state: 'detached' })
  }

  const download = page.waitForEvent('download')
  await comment.getByRole('button', { name: 'Download all attachments' }).click()
  // Latin-1 turns each byte into one character, so plain file names can be searched for in the
  // binary archive.
  const archive = await readFile(await (await download).path(), 'latin1')
  for (const { name } of content.attachments) expect(archive).toContain(name)
  const { headers } = tenant.received(`GET /zip/${POST}/atoms.json`)[0]!
  const addresses = tenant.requests.map(({ url }) => url).join()
  for (const key of ['x-vexlo-session-key', 'x-vexlo-shared-key']) expect(addresses).not.toContain(`${headers[key]}`)
})
