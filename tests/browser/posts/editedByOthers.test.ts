/*
 * Runs browser tests on posts that a colleague changes or deletes while somebody has them open.
 * Ben reads in the browser, while Ada's changes mostly go straight to the tenant as GraphQL
 * mutations, without a page of her own. The tests then compare what Ben's page shows with the
 * tenant's data. Where the order of an answer and of news matters, the answer is held back until
 * the newer change has reached the page.
 */
import type { Page } from 'playwright-core'
import type { Tenant } from 'tenant/src/tenant'
import { commentAs } from 'tests/commentAs'
import { publishPost } from 'tests/publishPost'
import { expect } from 'vitest'
import { conversationOf } from '../conversation'
import { openAs, openElsewhere } from '../member'
import { holdAnswer, setHidden } from '../page'
import { test } from '../test'
import { drawWords } from '../writing'

const [ADA, BEN] = [1, 2]

const memberOf = ({ data }: Tenant, id: number) => data.members.find((member) => member.id === id)!

/**
 * Executes the query in the tenant under Ada's id. GraphQL reports failures inside the answer, so
 * the check makes a refused edit fail here and not later as a heading that never comes.
 */
async function runAsAda({ execute }: Tenant, query: string, variables: Record<string, unknown>) {
  const answer = (await execute({ query, variables }, ADA)) as { errors?: { message: string }[] }
  expect(answer.errors).toBeUndefined()
}
/**
 * Notifies all members, which is what gives Ben the unread notification that the test of the
 * hidden page counts.
 */
const retitle = (tenant: Tenant, postId: number, title: string) =>
  runAsAda(tenant, 'mutation ($input: UpdatePostInput!) { publishPost(input: $input) { id } }', {
    input: { postId, content: { title }, notifyPolicy: 'allMembers' },
  })
const heading = (page: Page, name: string, state: 'visible' | 'detached' = 'visible') =>
  page.getByRole('heading', { name, exact: true }).waitFor({ state })

/** Ada, who attends, has published it. */
async function publishEvent(tenant: Tenant, title: string) {
  const { data } = tenant
  // Borrows the folder and the date field from an event that room 4 already has, so that the new
  // post has a form that fits its folder.
  const { folderId, content } = data.posts.find((post) => post.roomId === 4 && post.content.form.event_datetime)!
  // In seconds, not milliseconds: 86,400 of them put the start a day ahead, so the event isn't
  // over while the test runs.
  const start_datetime = Math.floor(Date.now() / 1000) + 86_400
  const event_datetime = { ...(content.form.event_datetime!.value as object), start_datetime, end_datetime: null }
  const event = await publishPost(tenant, { userId: ADA, folderId, title, form: { event_datetime } })
  event.answers = { [ADA]: { response: 'Attending', checkedIn: false } }
  return event
}

test.for([
  ['the tenant’s own server', false],
  ['AppSync', true],
] as const)(
  'who reads an event keeps their own marks when a colleague edits it, over %s',
  async ([_, useAppSync], { page, random, server: { tenant } }) => {
    const { changeSettings, data } = tenant
    const before = data.appSettings.graphql_settings
    changeSettings({ graphql_settings: { ...before, useAppSync } })
    const [title, newTitle, words, newWords] = [1, 2, 3, 4].map(() => drawWords(random)) as [
      string,
      string,
      string,
      string,
    ]
    const event = await publishEvent(tenant, title)
    const commentId = await commentAs(tenant, ADA, event.id, words)
    await openAs(page, tenant, memberOf(tenant, BEN), `/posts/${event.id}`)

    const post = page.getByRole('article').first()
    const comment = conversationOf(page).comment
    const press = (name: string, part = post) => part.getByRole('button', { name, exact: true }).first()
    for (const button of [press('Like'), press('Subscribe'), press('Like', comment(words))]) await button.click()
    // Ben's marks have to be in the data before Ada edits; otherwise the edit could overtake a
    // click and the test would check something else.
    await expect
      .poll(() => [event.likedBy, event.subscriberIds, event.comments[0]!.likedBy])
      .toEqual([[BEN], [BEN], [BEN]])

    await retitle(tenant, event.id, newTitle)
    const content = { body: `<p>${newWords}</p>`, attachments: [] }
    const edit = 'mutation ($input: UpdateCommentInput!) { publishPostComment(input: $input) { id } }'
    await runAsAda(tenant, edit, { input: { commentId, content } })
    await heading(page, newTitle)
    const isPressed = (button: ReturnType<typeof press>) => button.getAttribute('aria-pressed')
    // The pressed states below are read once, without polling, so both the new heading and the new
    // comment have to be there first.
    await comment(newWords).waitFor()
    expect(await Promise.all([press('Like'), press('Like', comment(newWords))].map(isPressed))).toEqual([
      'true',
      'true',
    ])
    // Holds back the answer to Ben's response to the event. The tenant has recorded the response
    // while the post is still called newTitle, and only then does Ada change the title back. With
    // the answer released last, the page has to end up with the later title and not return to the
    // earlier one.
    const answer = await holdAnswer(page, 'setViewerInput')
    await press('Attending').click()
    await expect.poll(() => event.answers![BEN]?.response).toBe('Attending')
    await retitle(tenant, event.id, title)
    await commentAs(tenant, ADA, event.id, title)
    await comment(title).waitFor() // the news before it has come, too
    answer()
    await heading(page, title)
    // Puts back the settings as they were before this case switched useAppSync.
    changeSettings({ graphql_settings: before })
  },
)

test('a page out of sight leaves the notice of an edit unread, and a deletion is told as such', async ({
  page: adasPage,
  browser,
  random,
  server: { tenant },
}) => {
  const [title, newTitle] = [drawWords(random), drawWords(random)]
  const event = await publishEvent(tenant, title)
  await openAs(adasPage, tenant, memberOf(tenant, ADA), `/posts/${event.id}`)
  const bensPage = await openElsewhere(browser, tenant, memberOf(tenant, BEN), `/posts/${event.id}`)
  for (const page of [adasPage, bensPage]) await heading(page, title)
  const unread = () =>
    tenant.data.notifications.filter(({ id, memberId, read }) => id === event.id && memberId === BEN && !read)

  await setHidden(bensPage, true)
  await retitle(tenant, event.id, newTitle)
  // Ada's page shows the new title first, which proves that the news of the edit has gone out
  // before Ben's unread notification is counted.
  await heading(adasPage, newTitle)
  expect(unread()).toHaveLength(1)
  // Coming back into sight has to do both: bring the new title and mark the notification as read.
  await setHidden(bensPage, false)
  await heading(bensPage, newTitle)
  expect(unread()).toEqual([])

  // Set before the deletion, so that a page which asks for the post again gets an error. Both
  // pages have to tell of the deletion all the same and must not show that error.
  const showAgain = tenant.reply('GetPost', { error: 'This post has been removed' })
  await runAsAda(tenant, 'mutation ($postId: Int!) { deletePost(postId: $postId) { id } }', { postId: event.id })
  for (const page of [adasPage, bensPage]) {
    await page.getByText('This post has been deleted.').waitFor()
    await heading(page, newTitle, 'detached')
    expect(await page.getByText(/has been removed|is gone/).count()).toBe(0)
  }
  showAgain()
})

test('an own edit whose answer comes late takes no newer one of a colleague from the page', async ({
  page,
  random,
  server: { tenant },
}) => {
  const [title, own, newest] = [1, 2, 3].map(() => drawWords(random)) as [string, string, string]
  const { id } = await publishPost(tenant, { title })
  await openAs(page, tenant, memberOf(tenant, BEN), `/posts/${id}`)
  const post = page.getByRole('article').first()
  await post.getByRole('button', { name: 'Edit', exact: true }).click()
  await post.getByRole('textbox', { name: 'Title' }).fill(own)
  const answer = await holdAnswer(page, 'PublishPost')
  await post.getByRole('button', { name: 'Publish changes', exact: true }).click()
  // Waits until the tenant has taken Ben's title, so that Ada's edit is surely the newer of the
  // two although Ben's answer is still held.
  await expect.poll(() => tenant.data.posts.find((each) => each.id === id)!.content.title).toBe(own)
  // Listening starts before Ada's edit, or a quick response could be missed. The text is checked
  // as well, since an earlier GetPost wouldn't contain her words.
  const news = page.waitForResponse(
    async (response) => response.url().endsWith('op=GetPost') && (await response.text()).includes(newest),
  )
  const content = { form: { body: { name: 'body', value: `<p>${newest}</p>` } } }
  await runAsAda(tenant, 'mutation ($input: UpdatePostInput!) { publishPost(input: $input) { id } }', {
    input: { postId: id, content },
  })
  await news
  // Released only after the page has received Ada's text, so the older answer arrives last.
  answer()
  await post.getByRole('button', { name: 'Edit', exact: true }).waitFor()
  await post.getByText(newest).waitFor()
})
