/*
 * Closes a post to comments while another member is writing, and follows what becomes of their
 * words. The owner's changes go straight to the server, so the open page learns of them as it
 * would from another device. The first part archives the post and brings it back, after which the
 * same text is sent; the second turns comments off during an answer, which is then discarded.
 */
import type { Tenant } from 'tenant/src/tenant'
import { commentAs } from 'tests/commentAs'
import { expect } from 'vitest'
import { conversationOf } from '../conversation'
import { openAs, openElsewhere } from '../member'
import { forgiveProblems, test } from '../test'
import { drawWords } from '../writing'

const POST = 51

/** Does something to the post, as its owner on another device. */
const changePost = ({ execute, data }: Tenant, name: string) =>
  execute({ query: `mutation { ${name}(postId: ${POST}) { id } }` }, data.members[0]!.id)

test('what somebody writes while the post is archived stays readable with the reason, and can be sent once it is back', async ({
  page,
  browser,
  random,
  problems,
  server: { tenant },
}) => {
  const [ada, ben] = tenant.data.members
  const [words, more, theirs] = Array.from({ length: 3 }, () => drawWords(random))
  await openAs(page, tenant, ben!, `/posts/${POST}`)
  const { thread, editor, write, press, comment } = conversationOf(page)
  await write(words!)
  await changePost(tenant, 'archivePost')
  // Typed without another click: the focus must outlast the closing of the post, and the words
  // added after it must be kept as well.
  await page.keyboard.type(` ${more}`)
  const reason = thread.getByRole('status').filter({ hasText: 'This post is archived.' })
  await reason.waitFor()
  await editor.filter({ hasText: `${words} ${more}` }).waitFor()
  const send = thread.getByRole('button', { name: 'Comment', exact: true })
  expect(await send.isDisabled()).toBe(true)
  expect(await page.getByRole('alert').count()).toBe(0)

  // Elsewhere it is opened after that.
  const phone = await openElsewhere(browser, tenant, ben!, `/posts/${POST}`)
  await phone.getByRole('note').waitFor()
  // A fourth article shows that the comments have loaded. Without this wait, the two counts of
  // zero below could pass on a page that is still empty.
  await phone.getByRole('article').nth(3).waitFor()
  expect(await conversationOf(phone).composer.count()).toBe(0)
  expect(await phone.getByText(words!).count()).toBe(0)

  // Following a link away now brings up a question, since the text can't be sent. Cancel has to
  // leave both the page and the text in place.
  await page.getByRole('main').getByText('Night ferry').first().click()
  const question = page.getByRole('dialog')
  await question.getByRole('button', { name: 'Cancel' }).click()
  await question.waitFor({ state: 'detached' })
  await changePost(tenant, 'unArchivePost')
  await reason.waitFor({ state: 'detached' })
  await press('Comment')
  await comment(`${words} ${more}`).waitFor()

  // An answer stays as well, and leaves nothing behind once it is discarded.
  await commentAs(tenant, ada!.id, POST, theirs!)
  // Each answer button starts with "Comment: " and a count, so the pattern fits whatever the count
  // is.
  await comment(theirs!)
    .getByRole('button', { name: /^Comment: / })
    .click()
  await editor.waitFor()
  await page.keyboard.type(more!)
  await changePost(tenant, 'disableComments')
  await thread.getByRole('status').filter({ hasText: 'Comments are turned off' }).waitFor()
  await editor.filter({ hasText: more }).waitFor()
  await press('Discard draft')
  await editor.waitFor({ state: 'detached' })
  // While the answer was open its own notice stood in the thread. Once it is discarded, a single
  // mention is left on the page.
  expect(await page.getByText('Comments are turned off').count()).toBe(1)
  forgiveProblems(problems, /This post takes no comments/) // a save may be under way when the post closes
})
