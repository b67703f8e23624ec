/*
 * Puts reads and one publication through lost answers, of which a single one must not show as a
 * failure. A Reading is a small script: prepare sets the stage, ask sets off the request, isThere
 * waits for the result. The first test runs such a script twice, once with one lost answer and
 * once with the operation dropped and the sockets gone until both are mended. The second goes
 * through the steps of publish and counts what the server received. The steps share one Scene,
 * whose words tell this run's content from older content.
 */
import type { Page } from 'playwright-core'
import type { Tenant } from 'tenant/src/tenant'
import { commentAs } from 'tests/commentAs'
import { expect } from 'vitest'
import { listOf } from '../feed'
import { openAs } from '../member'
import { follow } from '../page'
import { forgiveProblems, test } from '../test'
import { drawWords, writingOf } from '../writing'

const POST = 51
const ROOM = 'Lost and found'

interface Scene {
  page: Page
  tenant: Tenant
  /** No other run has the same. */
  words: string
}
interface Reading {
  /** What the member has done before. */
  prepare?: (scene: Scene) => Promise<unknown>
  /**
   * Sets off the request under test; what it needs beforehand belongs in prepare, which runs
   * before an answer gets lost.
   */
  ask: (scene: Scene) => Promise<unknown>
  /** Resolves once the screen is right. */
  isThere: (scene: Scene) => Promise<unknown>
}

const openNotifications: Reading = {
  ask: ({ page }) => follow(page, '/notifications'),
  isThere: ({ page }) => expect.poll(() => listOf(page).titles()).not.toEqual([]),
}

const openPost: Reading = {
  prepare: ({ tenant, words }) => commentAs(tenant, 1, POST, words),
  ask: ({ page }) => follow(page, `/posts/${POST}`),
  async isThere({ page, tenant, words }) {
    const text = tenant.data.posts.find(({ id }) => id === POST)!.content.form.body!.value as string
    // The body is markup, so it is cut at its tags, and the first piece of more than 20 characters
    // is looked for; a shorter one could easily turn up elsewhere too.
    const start = text.split(/<[^>]*>/).find((part) => part.length > 20)!
    await page.getByRole('article').first().getByText(start).waitFor()
    await page.getByRole('region', { name: 'Comments' }).getByText(words).waitFor()
  },
}

const findRoom: Reading = {
  async prepare({ page }) {
    await page.getByRole('banner').getByRole('button', { name: 'New post' }).click()
    await page.getByRole('option').first().waitFor() // those that show without a word
  },
  ask: ({ page }) => writingOf(page).drawer.getByRole('combobox', { name: 'Room' }).fill(ROOM),
  isThere: ({ page }) => page.getByRole('option', { name: ROOM }).waitFor(),
}

const openDraft: Reading = {
  async prepare({ page, tenant, words }) {
    const [author] = tenant.data.members
    const post = tenant.data.posts.find(({ userId, roomId }) => roomId && userId === author!.id)!
    // Changes the server's own data before the list is opened, so that the drafts hold this post
    // under the new words.
    Object.assign(post, { draft: true })
    post.content.title = words
    await follow(page, '/posts?status=draft')
    await page.getByRole('main').getByText(words).waitFor()
  },
  ask: ({ page, words }) => page.getByRole('main').getByText(words).click(),
  isThere: ({ page, words }) => expect.poll(() => writingOf(page).title.inputValue()).toBe(words),
}

const publish: Reading = {
  async prepare({ page, words }) {
    const { begin, title, status } = writingOf(page)
    await begin(ROOM)
    await title.fill(words)
    await status.getByText('Draft Saved!').waitFor()
  },
  async ask({ page, words }) {
    const { title, press } = writingOf(page)
    await title.fill(`${words}!`) // so that something is left to be saved
    await press('Publish')
  },
  async isThere({ page, words }) {
    await writingOf(page).expectClosed()
    await page
      .getByRole('article')
      .first()
      .getByRole('heading', { name: `${words}!` })
      .waitFor()
  },
}

/** Notes whatever tells of a failure, be it for a moment. */
async function watchFailures(page: Page) {
  await page.evaluate(() => {
    const told = new Set<string>()
    // Kept on window because the function returned below reads it in a separate evaluation, which
    // can't reach this one's variables; a reload would lose it.
    Object.assign(window, { told })
    new MutationObserver(() => {
      for (const { textContent } of document.querySelectorAll('[role=alert]')) if (textContent) told.add(textContent)
      for (const [words] of document.body.textContent.matchAll(/.{0,50}try again/gi)) told.add(words)
    }).observe(document, { childList: true, subtree: true, characterData: true })
  })
  return () => page.evaluate(() => [...(window as unknown as { told: Set<string> }).told])
}

const expected = /appRouter\.navigate|WebSocket connection|Failed to load resource|^\[Network error]/

test.for<[string, string, Reading]>([
  ['the notifications', 'GetNotificationList', openNotifications],
  ['the comments of a post', 'GetPostCommentsPaginated', openPost],
  ['the fields of a post', 'GetForm', openPost],
  ['a post', 'GetPost', openPost],
  ['what a picker finds', 'SearchWithPagination', findRoom],
  ['a draft', 'GetPost', openDraft],
])(
  '%s: one lost answer shows nowhere, and after an outage they come with the line',
  async ([, operation, { prepare, ask, isThere }], { page, problems, random, server: { tenant } }) => {
    const scene = { page, tenant, words: '' }
    const open = async () => {
      // New words for each opening, put into the same scene: with the old ones, what the first
      // round left behind could pass for the second answer.
      scene.words = drawWords(random)
      await openAs(page, tenant, tenant.data.members[0]!)
      await page.locator('main [data-rows] > *').first().waitFor()
      await prepare?.(scene)
      return watchFailures(page)
    }
    const getTold = await open()
    // Set up after open, so that the loss falls on what ask requests and not on the preparation.
    tenant.reply(operation, { isAnswerLost: true, times: 1, delay: 300 })
    await ask(scene)
    await isThere(scene)
    expect(await getTold()).toEqual([])

    const getToldOfOutage = await open()
    const mend = tenant.reply(operation, { drop: true })
    const returnToSockets = tenant.loseSockets()
    await ask(scene)
    // The failure has to be on the screen before the line is mended; after that, isThere must
    // succeed without a second ask.
    await expect.poll(getToldOfOutage).not.toEqual([])
    mend()
    returnToSockets()
    await isThere(scene)
    forgiveProblems(problems, expected)
  },
)

test.for(['GetPost', 'GetForm', 'UpdatePostDraft'])(
  'a post goes out at the first press, though the answer to %s gets lost before',
  async (operation, { page, problems, random, server: { tenant } }) => {
    const scene = { page, tenant, words: drawWords(random) }
    await openAs(page, tenant, tenant.data.members[0]!)
    await publish.prepare!(scene)
    const getTold = await watchFailures(page)
    // Counted beforehand, so that the comparison below proves exactly one more request: a repeated
    // publication would make it sent + 2.
    const sent = tenant.received('PublishPost').length
    tenant.reply(operation, { isAnswerLost: true, times: 1 })
    await publish.ask(scene)
    await publish.isThere(scene)
    expect(await getTold()).toEqual([])
    expect(tenant.received('PublishPost')).toHaveLength(sent + 1)
    forgiveProblems(problems, expected)
  },
)
