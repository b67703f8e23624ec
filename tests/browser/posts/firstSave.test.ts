/*
 * Runs one scenario in twelve variants: the first save of a comment draft fails while its author
 * empties the field and types something else. Each variant opens its own page, has the first draft
 * request fail through a route, and then compares the drafts in the tenant with the last word
 * typed. The failures of all variants are gathered and checked together at the end.
 */
import type { Page } from 'playwright-core'
import { commentAs } from 'tests/commentAs'
import { publishPost } from 'tests/publishPost'
import { expect } from 'vitest'
import { conversationOf } from '../conversation'
import { failuresOf } from '../failuresOf'
import { openElsewhere } from '../member'
import { forgiveProblems, test } from '../test'
import { drawWords } from '../writing'

/**
 * Two fates, three delays and two kinds of comment make 2 × 3 × 2 = 12 cases.
 */
const cases = (['refused', 'unanswered'] as const).flatMap((fate) =>
  [80, 300, 600].flatMap((delay) =>
    [false, true].map((isReply) => ({
      name: `${isReply ? 'reply' : 'comment'} ${fate} after ${delay} ms`,
      fate,
      delay,
      isReply,
    })),
  ),
)

/** Has all answers come late, and the first draft fail. */
async function failFirstSave(page: Page, { fate, delay }: (typeof cases)[number]) {
  let isFirst = true
  await page.route('**/graphql*', async (route) => {
    const isMeant = isFirst && route.request().url().endsWith('op=CreatePostCommentDraft')
    // Cleared before the first await, so that a second draft request arriving during the delay
    // isn't taken for the first.
    if (isMeant) isFirst = false
    // The request does reach the server here and just its answer is lost, so a draft may exist of
    // which the page knows nothing. A refused one never gets that far.
    if (isMeant && fate === 'unanswered') await route.fetch()
    await page.waitForTimeout(delay)
    if (!isMeant) return route.continue()
    if (fate === 'refused') return route.fulfill({ json: { errors: [{ message: 'Not now' }] } })
    return route.abort()
  })
}

test('who empties the field after a first save that has failed, and types anew, loses neither a letter nor the field', {
  timeout: 120_000,
}, async ({ browser, random, problems, server: { tenant } }) => {
  const [ada, ben] = tenant.data.members
  const play = async (each: (typeof cases)[number]) => {
    const [title, question, first, next] = Array.from({ length: 4 }, () => drawWords(random, 1)) as [
      string,
      ...string[],
    ]
    const post = await publishPost(tenant, { title })
    const questionId = await commentAs(tenant, ada!.id, post.id, question!)
    const page = await openElsewhere(browser, tenant, ben!, `/posts/${post.id}`)
    const { write, answer, editor } = conversationOf(page)
    await failFirstSave(page, each)
    // Listens before anything is typed, since the save may start at once.
    const isSent = page.waitForRequest(/op=CreatePostCommentDraft/)
    if (each.isReply) {
      await answer(question!)
      // The keyboard types into whatever has the focus, so the editor of the reply has to have it
      // first.
      await editor.and(page.locator(':focus')).waitFor()
      await page.keyboard.type(first!)
    } else await write(first!)
    await isSent
    await page.keyboard.press('ControlOrMeta+A')
    await page.keyboard.press('Backspace')
    // With delays of 80 and 300 ms the failure comes roughly while the field is empty; with 600
    // ms, after typing has begun again.
    await page.waitForTimeout(400)
    await page.keyboard.type(next!, { delay: 60 })
    const drafts = () =>
      post.comments.flatMap(({ draft, deleted, content: { body }, parentId }) =>
        draft && !deleted && body ? [{ body, parentId }] : [],
      )
    // Exactly one draft may remain, below the right parent; 0 stands for a comment directly under
    // the post. A leftover draft with the first word would be a second entry.
    const expected = [{ body: `<p>${next}</p>`, parentId: each.isReply ? questionId : 0 }]
    await expect.poll(drafts, { timeout: 20_000 }).toEqual(expected)
    await editor.and(page.locator(':focus')).filter({ hasText: next }).waitFor()
    await page.unrouteAll({ behavior: 'ignoreErrors' })
    await page.context().close()
  }
  expect(await failuresOf(cases, play)).toEqual([])
  forgiveProblems(problems, /Not now|Failed to fetch|net::ERR_FAILED/)
})
