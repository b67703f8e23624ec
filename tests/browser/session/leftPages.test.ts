import type { Locator, Page } from 'playwright-core'
import { expect } from 'vitest'
import { CREW_CHAT, chatOf } from '../chatting'
import { conversationOf } from '../conversation'
import { drawMember, openAs } from '../member'
import { test } from '../test'
import { drawWords, writingOf } from '../writing'

/** In ms, from the last letter to the way out: before anything is sent, and while it is. */
const PAUSES = [0, 300, 1000]
const changes = ['CreatePostDraft', 'CreatePostCommentDraft', 'SavePostCommentDraft', 'SendChatMessage']

test('what is written in a page that isn’t told that it is about to go is there once', {
  timeout: 180_000,
}, async ({ page, context, random, server: { tenant } }) => {
  const { posts, chats } = tenant.data
  const post = posts.find(({ id }) => id === 51)!
  const chat = chats.find(({ id }) => CREW_CHAT.includes(`/${id}/`))!
  // as on phones
  await context.addInitScript(() => addEventListener('beforeunload', (event) => event.stopImmediatePropagation(), true))
  await openAs(page, tenant, drawMember(tenant, random, { id: 1 }))
  for (const name of changes) tenant.reply(name, { delay: 1000 })

  /** Types, goes to another address and back, and types on. Returns all of it. */
  async function leave(page: Page, field: Locator, pause: number) {
    const [words, more] = [drawWords(random), drawWords(random)]
    await field.pressSequentially(words)
    await page.waitForTimeout(pause)
    await page.goto('/notifications')
    await page.goBack()
    await expect.poll(() => field.evaluate((e: HTMLInputElement) => e.value ?? e.textContent)).toBe(words)
    await field.press('ControlOrMeta+End')
    await page.keyboard.type(more)
    return words + more
  }

  async function writePosts(page: Page) {
    const { begin, title, close } = writingOf(page)
    for (const pause of PAUSES) {
      const known = posts.length
      await page.goto('/')
      await begin('Lost and found')
      const text = await leave(page, title, pause)
      const titles = () => posts.slice(known).map(({ content }) => content.title)
      await expect.poll(titles, { message: `new post after ${pause} ms` }).toEqual([text])
      await close('Keep draft')
    }
  }
  async function writeComments(page: Page) {
    const { editor, composer, press } = conversationOf(page)
    for (const pause of PAUSES) {
      const known = post.comments.length
      await page.goto('/posts/51')
      await composer.click()
      const text = await leave(page, editor, pause)
      await press('Comment')
      const comments = () => post.comments.slice(known).map(({ content }) => content.body)
      await expect.poll(comments, { message: `comment after ${pause} ms` }).toEqual([`<p>${text}</p>`])
    }
  }
  async function writeMessages(page: Page) {
    const { write, field, message } = chatOf(page)
    for (const pause of PAUSES) {
      const sent = drawWords(random)
      await page.goto(CREW_CHAT)
      await write(sent)
      const text = await leave(page, field, pause)
      await message(sent).waitFor()
      await field.press('Enter')
      const messages = () => chat.messages.slice(-2).map(({ content }) => content)
      await expect.poll(messages, { message: `messages after ${pause} ms` }).toEqual([sent, text])
      expect(await message(sent).count()).toBe(1)
    }
  }
  await Promise.all([writePosts(page), writeComments(await context.newPage()), writeMessages(await context.newPage())])
})
