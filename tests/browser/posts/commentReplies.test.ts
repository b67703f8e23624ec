/*
 * Writes replies while the comments around them change, and checks that each goes out once, under
 * the right comment and with its full text. The tenant's list of comments is read directly and
 * changes as the page works, so it serves both as a starting point and as the final proof. The
 * first test disturbs a reply by new answers, a like and a refresh; the second moves a stored
 * draft to another comment in a long thread.
 */
import { sortBy } from 'es-toolkit'
import { commentAs } from 'tests/commentAs'
import { expect } from 'vitest'
import { conversationOf } from '../conversation'
import { openAs, openElsewhere } from '../member'
import { pullDown } from '../page'
import { test } from '../test'
import { drawWords } from '../writing'

const POST = 51

test('a reply stays as it is while its comment is answered, liked and read again, and is published as it is shown', async ({
  page,
  random,
  server: { tenant },
}) => {
  const [ada, ben] = tenant.data.members
  const [asked, earlier, meanwhile, start, end, last] = Array.from({ length: 6 }, () => drawWords(random))
  const { comments } = tenant.data.posts.find(({ id }) => id === POST)!
  const parent = await commentAs(tenant, ada!.id, POST, asked!)
  await commentAs(tenant, ada!.id, POST, earlier!, parent)
  await openAs(page, tenant, ben!, `/posts/${POST}`)
  const { answer, editor, comment, press, composer } = conversationOf(page)
  await answer(asked!)
  await page.keyboard.type(`${start} `)
  await editor.waitFor()
  // Arrives between two halves of a sentence. The typing goes on without a click, so the focus and
  // the caret must survive the new reply.
  await commentAs(tenant, ada!.id, POST, meanwhile!, parent)
  await comment(meanwhile!).waitFor()
  await page.keyboard.type(end!)
  await editor.filter({ hasText: `${start} ${end}` }).waitFor()

  await comment(asked!).getByRole('button', { name: 'Like' }).first().click()
  await press('Load more replies')
  await comment(earlier!).waitFor()
  const post = page.getByRole('article').first()
  await post.scrollIntoViewIfNeeded()
  // Counts the reads on the server, so the test can tell that pulling down really asked for the
  // comments again before it looks at the text.
  const reads = () => tenant.received('GetPostCommentsPaginated').length
  const before = reads()
  await pullDown(page, post)
  await expect.poll(reads).toBeGreaterThan(before)
  await editor.filter({ hasText: `${start} ${end}` }).waitFor()
  await press('Reply')
  await editor.waitFor({ state: 'detached' })
  const published = () =>
    comments
      .filter(({ userId, draft, parentId }) => userId === ben!.id && !draft && parentId === parent)
      .map(({ content }) => content.body.replace(/<\/?p>/g, '').replace('&nbsp;', ' '))
  expect(published()).toEqual([`${start} ${end}`])

  // The creation of the draft is answered only after 3 seconds, and Reply is pressed before that.
  // The reply must go out without a second one being made when the late answer comes.
  tenant.reply('CreatePostCommentDraft', { delay: 3000, times: 1 })
  await answer(asked!)
  await page.keyboard.type(last!)
  await press('Reply')
  await editor.waitFor({ state: 'detached' })
  await comment(last!).waitFor()
  expect(published()).toEqual([`${start} ${end}`, last])
  await page.waitForTimeout(3000) // no save waits longer than 2 s
  // The same check as before the wait: a late save would add an entry here or leave a draft in the
  // list below.
  expect(published()).toEqual([`${start} ${end}`, last])
  expect(comments.filter(({ userId, draft }) => userId === ben!.id && draft)).toEqual([])
  expect(await composer.innerText()).toBe('')
})

test('a draft among 70 comments moves to the one that is answered, with every word', async ({
  page,
  browser,
  random,
  server: { tenant },
}) => {
  const [ada, ben] = tenant.data.members
  const post = tenant.data.posts.find(({ id }) => id === POST)!
  const [first, last, news] = Array.from({ length: 3 }, () => drawWords(random))
  await tenant.execute(
    {
      query: 'mutation ($input: CreateCommentInput!) { createPostCommentDraft(input: $input) { id } }',
      variables: { input: { postId: POST, parentId: 5103, content: { body: `<p>${first}</p>`, attachments: [] } } },
    },
    ben!.id,
  )
  await openAs(page, tenant, ben!, `/posts/${POST}`)
  const { thread, editor, press, comment } = conversationOf(page)
  await editor.filter({ hasText: first }).waitFor()
  // Two presses bring in the rest of the thread. The wait after them proves that nothing is left
  // to load, so the counts can be compared.
  for (let pages = 0; pages < 2; pages++) await press('Load previous comments')
  await thread.getByRole('button', { name: 'Load previous comments' }).waitFor({ state: 'detached' })
  const top = post.comments.filter(({ parentId, draft }) => !parentId && !draft)
  const shown = await thread.locator(':scope > article').allInnerTexts()
  expect(shown.length).toBe(top.length)
  // Sorted by time, with the id to decide between equal times. A deleted comment shows a fixed
  // sentence in place of its body.
  const inOrder = sortBy(top, ['createdTimestamp', 'id']).map(({ deleted, content }) =>
    deleted ? 'This comment has been deleted' : content.body.replace(/<[^>]*>/g, ''),
  )
  // Keeps the texts that don't match the comment expected at their place, so a failure lists
  // exactly the ones out of order.
  expect(shown.filter((text, place) => !text.includes(inOrder[place]!))).toEqual([])

  await editor.click()
  await page.keyboard.press('End')
  await page.keyboard.type(` ${last}`)
  // Taken before the news is added, while the draft is still the last entry. The object is kept,
  // so later checks see the same comment after it has moved.
  const draft = post.comments.at(-1)!
  await expect.poll(() => draft.content.body, { timeout: 5000 }).toContain(last)
  await commentAs(tenant, ada!.id, POST, news!)
  await comment(news!).waitFor()
  const place = top.findIndex(({ id }) => id === 5164)
  // Answering another comment takes the open draft along instead of starting a second one. The
  // single character typed next must follow the words it already had.
  await thread.locator(':scope > article').nth(place).getByRole('button', { name: 'Comment: 1' }).click()
  await expect.poll(() => editor.evaluate((element) => element === document.activeElement)).toBe(true)
  await page.keyboard.type('!')
  await press('Comment')
  await editor.waitFor({ state: 'detached' })
  expect(draft).toMatchObject({ parentId: 5164, draft: false, content: { body: `<p>${first} ${last}!</p>` } })
  await comment(`${first} ${last}!`).waitFor()
  await press('Load more replies')
  const older = post.comments.find(({ parentId }) => parentId === 5164)!.content.body.replace(/<[^>]*>/g, '')
  await comment(older).waitFor()

  const reader = await openElsewhere(browser, tenant, ada!, `/posts/${POST}`)
  const newest = conversationOf(reader).thread.locator(':scope > article')
  await newest.filter({ hasText: news }).waitFor()
  // The reader has only the newest comments, so the place is counted from the end. One is added
  // for the news, which came after the list was taken. With 60 in the list, place 55 and 20 shown,
  // this gives 20 - 6 = 14, the same comment.
  const answered = newest.nth((await newest.count()) - (top.length + 1 - place))
  await answered.getByRole('button', { name: 'Load replies' }).click()
  for (const text of [older, `${first} ${last}!`])
    await answered.getByRole('article').filter({ hasText: text }).waitFor()
})
