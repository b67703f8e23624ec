import type { Browser, Page } from 'playwright-core'
import type { Tenant } from 'tenant/src/tenant'
import { expect } from 'vitest'
import { openElsewhere } from './member'

/** Some words, and no other run has the same. */
export const drawWords = (random: () => number, count = 4) =>
  Array.from({ length: count }, () => `w${random().toString(36).slice(2, 8)}`).join(' ')

/** All of a post, for its readers. */
export async function readPost(page: Page, postId: number) {
  await page.goto(`/posts/${postId}`)
  return page.getByRole('article').first()
}

/** All of a post, as another member reads it with another browser. */
export async function readElsewhere(
  browser: Browser,
  tenant: Tenant,
  member: Tenant['data']['members'][number],
  postId: number,
) {
  const page = await openElsewhere(browser, tenant, member, `/posts/${postId}`)
  return page.getByRole('article').first()
}

/** The drawer of a page in which posts are written. */
export function writingOf(page: Page) {
  const drawer = page.locator('#right-drawer')
  const press = (name: string) => drawer.getByRole('button', { name, exact: true }).click()
  /** What is asked before the drawer closes. */
  const question = page.getByRole('dialog').filter({ has: page.getByRole('button', { name: 'Keep draft' }) })
  return {
    drawer,
    question,
    title: drawer.getByRole('textbox', { name: 'Title' }),
    /** The rich text of the post. */
    text: drawer.locator('[role=textbox][contenteditable]').first(),
    /** A text field of the form. */
    field: (label: string) => drawer.getByRole('textbox', { name: label }),
    /** Whether the server has all that is written, or why not. */
    status: drawer.locator('header').first(),
    /** Files that the server doesn't have yet. */
    uploads: drawer.locator('[data-upload]'),
    press,
    /** Opens a new post. A room with a single folder needs none. */
    async begin(room: string, folder?: string) {
      await page.getByRole('banner').getByRole('button', { name: 'New post' }).click()
      await drawer.getByRole('combobox', { name: 'Room' }).fill(room)
      await page.getByRole('option', { name: room }).click()
      if (!folder) return
      await drawer.getByRole('combobox', { name: 'Folder' }).click()
      await page.getByRole('option', { name: folder }).click()
    },
    /** Goes on with a draft, from the list of drafts. */
    async open(title: string) {
      await page.goto('/posts?status=draft')
      await page.getByRole('main').getByText(title).click()
      await drawer.getByRole('textbox', { name: 'Title' }).waitFor()
    },
    /** Closes the drawer over a post that isn't published, and answers the question. */
    async close(answer: 'Keep draft' | 'Discard draft' | 'Cancel') {
      await press('Close')
      await question.getByRole('button', { name: answer }).click()
    },
    /** The drawer has closed, and nothing is asked. */
    async expectClosed() {
      await drawer.locator('[role=dialog]').waitFor({ state: 'detached' })
      expect(await question.count()).toBe(0)
    },
  }
}

const saves = ['CreatePostDraft', 'UpdatePostDraft', 'CreatePrivatePostDraft', 'UpdatePrivatePostDraft']

/** The drafts of a tenant, and how it takes them. */
export const draftsOf = (tenant: Tenant) => ({
  countSaves: () => saves.flatMap((name) => tenant.received(name)).length,
  /** Has all saves answered in this way, until the returned function is called. */
  replyToSaves(reply: Parameters<Tenant['reply']>[1]) {
    const ends = saves.map((name) => tenant.reply(name, reply))
    return () => {
      for (const end of ends) end()
    }
  },
  /** The post that was begun last, as the server has it. */
  newest() {
    const { draft, deleted, content } = tenant.data.posts.at(-1)!
    return { isDraft: draft && !deleted, title: content.title, body: content.form.body?.value }
  },
})
