/*
 * Publishes posts, comments and a scheduled post while the answer gets lost, and checks that each
 * is there once and that no failure is told. Each case prepares its text, the line is broken for
 * one operation, and only then comes the decisive press. This runs once with just the answer lost
 * and once with the line down until it is mended. A second test does the same with a reply to a
 * comment whose other answers have not been loaded.
 */
import { commentAs } from 'tests/commentAs'
import { expect } from 'vitest'
import { breakLine } from '../breakLine'
import { conversationOf } from '../conversation'
import { openAs } from '../member'
import { forgiveProblems, test } from '../test'
import { drawWords, writingOf } from '../writing'

test('whatever is published although its answer gets lost is there once, and nobody reads of a failure', {
  timeout: 240_000,
}, async ({ page, random, problems, server: { tenant } }) => {
  const [ada, ben] = tenant.data.members
  await openAs(page, tenant, ada!)
  const { begin, drawer, question, title, press, status, expectClosed } = writingOf(page)
  const { press: pressBelow, write, composer, comment } = conversationOf(page)
  const post = page.getByRole('article').first()
  const pressInPost = (name: string) => post.getByRole('button', { name, exact: true }).first().click()
  // Counted in the tenant's data, where a post sent twice would show even if the page displays
  // just one.
  const countPosts = (heading: string) => tenant.data.posts.filter(({ content }) => content.title === heading).length
  const expectPost = async (heading: string) => {
    await expectClosed()
    await post.getByRole('heading', { name: heading }).waitFor()
    expect(countPosts(heading)).toBe(1)
  }

  /** In this order each finds the screen that it begins at. */
  const cases = [
    {
      operation: 'PublishPost',
      async send(heading: string) {
        await begin('Lost and found')
        await title.fill(heading)
        await status.getByText('Draft Saved!').waitFor()
        // The last press is handed back instead of being done, so that the line can be broken
        // after the draft is saved and before anything is published.
        return () => press('Publish')
      },
      expectOut: expectPost,
    },
    {
      operation: 'PublishPost',
      async send(heading: string) {
        await pressInPost('Edit')
        await post.getByRole('textbox', { name: 'Title' }).fill(heading)
        return () => pressInPost('Publish changes')
      },
      expectOut: expectPost,
    },
    {
      operation: 'PublishPostComment',
      async send(text: string) {
        await write(text)
        return () => pressBelow('Comment')
      },
      async expectOut(text: string) {
        // An emptied field shows that the page takes the comment as sent. Until then the same
        // words could be found in the field itself.
        await expect.poll(() => composer.textContent()).toBe('')
        await comment(text).waitFor()
        expect(await page.getByText(text).count()).toBe(1)
      },
    },
    {
      operation: 'PublishPrivatePost',
      async send(heading: string) {
        await page.getByRole('banner').getByRole('button', { name: 'New post' }).click()
        await drawer.getByRole('tab', { name: 'Private' }).click()
        await drawer.getByRole('combobox', { name: 'To' }).fill(ben!.displayName)
        await page.getByRole('option', { name: ben!.displayName }).click()
        await title.fill(heading)
        await status.getByText('Draft Saved!').waitFor()
        return () => press('Publish')
      },
      expectOut: expectPost,
    },
    {
      operation: 'UpdatePostDraft',
      async send(heading: string) {
        await begin('Lost and found')
        await title.fill(heading)
        await status.getByText('Draft Saved!').waitFor()
        // Scheduling takes three presses, and the operation that breaks is the update of the
        // draft.
        return async () => {
          await press('Schedule')
          await page.getByRole('menuitem', { name: 'Schedule' }).click()
          await page.getByRole('button', { name: 'Tomorrow morning' }).click()
        }
      },
      expectOut: expectPost,
    },
  ]
  // The wordings of a failure that must not show up after any of the cases.
  const failure = page.getByText(/^Error publishing|could not be|couldn't be/)
  for (const isDown of [false, true])
    for (const { operation, send, expectOut } of cases) {
      const words = drawWords(random)
      const finish = await send(words)
      // Broken only now: the preparation above has to reach the server undisturbed.
      const mend = await breakLine(page, operation, isDown)
      const returnToSockets = isDown ? tenant.loseSockets() : () => {} // news would tell at once
      await finish()
      if (isDown)
        await page
          .getByText(/isn’t clear yet/)
          .first()
          .waitFor()
      // The line is mended before the sockets return, so that the page can ask again by itself.
      await mend()
      returnToSockets()
      await expectOut(words)
      expect(await failure.count()).toBe(0)
    }

  // and nothing public is called discarded: here another device publishes the post under the question
  const heading = drawWords(random)
  await begin('Lost and found')
  await title.fill(heading)
  await status.getByText('Draft Saved!').waitFor()
  await press('Close')
  await question.waitFor()
  // Changed directly in the data, so the page still takes the post for a draft when it is told to
  // discard it.
  tenant.data.posts.find(({ content }) => content.title === heading)!.draft = false
  await question.getByRole('button', { name: 'Discard draft' }).click()
  await page.getByText('This post is out already').waitFor()
  await expectPost(heading)
  // These problems belong to the broken line and are expected. Others are not covered by the
  // pattern.
  forgiveProblems(problems, /WebSocket connection|ERR_FAILED|Failed to fetch|isn’t clear yet/)
})

test('an answer among others that nobody has loaded stands there once the line that broke with it is back', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const POST = 51
  const [ada, ben] = tenant.data.members
  const [asked, earlier, words] = Array.from({ length: 3 }, () => drawWords(random))
  // The second comment is an answer to the first, so the thread has one answer before Ben writes
  // his.
  const parent = await commentAs(tenant, ada!.id, POST, asked!)
  await commentAs(tenant, ada!.id, POST, earlier!, parent)
  await openAs(page, tenant, ben!, `/posts/${POST}`)
  const { answer, editor, comment, press } = conversationOf(page)
  await answer(asked!)
  await page.keyboard.type(words!)
  const mend = await breakLine(page, 'PublishPostComment', true)
  const returnToSockets = tenant.loseSockets()
  await press('Reply')
  await page.getByText(/isn’t clear yet/).waitFor()
  // While the outcome is open the words stay in the field, so that they are not lost if the reply
  // has failed.
  expect(await editor.innerText()).toContain(words)
  await mend()
  returnToSockets()
  // The field goes away once the reply is known to be out. Only after that can a single match for
  // the words mean a single comment.
  await editor.waitFor({ state: 'detached' })
  await comment(words!).waitFor()
  expect(await page.getByText(words!).count()).toBe(1)
  // Two answers are counted, the earlier one and the new one. A reply sent twice would make it
  // three.
  await comment(asked!).getByRole('button', { name: 'Comment: 2' }).first().waitFor()
  forgiveProblems(problems, /WebSocket connection|ERR_FAILED|Failed to fetch|isn’t clear yet/)
})
