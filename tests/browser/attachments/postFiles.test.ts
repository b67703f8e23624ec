/*
 * Tests the files of a post in two places: the workbench, where they are put in order by keyboard
 * and pointer, and the phone view, where a photo is opened large. The first test picks the same
 * three files in every look and goes on with the list that the last look leaves behind. The second
 * changes the server's data while a photo is open, and checks when the dialog stays and when it
 * closes.
 */
import type { Locator, Page } from 'playwright-core'
import { expect } from 'vitest'
import { expectSound, settled } from '../accessibility'
import { CREW_CHAT, chatOf } from '../chatting'
import { openAs } from '../member'
import { askServer, follow } from '../page'
import { expectProblems, test } from '../test'
import { inEveryLook, openWorkbench } from '../workbench'
import { drawWords } from '../writing'

const plans = (page: Page) => page.getByRole('group', { name: 'Plans' })
const names = (page: Page) => plans(page).locator('[data-drag-handle] [title]:not(button)').allTextContents()
/**
 * Buttons are told apart by their label. The result is undefined if nothing has the focus.
 */
const focused = (page: Page) => page.evaluate(() => document.activeElement?.getAttribute('aria-label'))

async function pick(page: Page) {
  // An empty canvas gives a real PNG of 300 by 100 that the page can show. The part behind the
  // comma of the data address is the picture in base64.
  const picture = await page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 300, height: 100 })
    return canvas.toDataURL().split(',')[1]!
  })
  const input = plans(page).locator('input[type=file]')
  await input.setInputFiles([
    { name: 'deck.pdf', mimeType: 'application/pdf', buffer: Buffer.from('deck') },
    { name: 'quay.png', mimeType: 'image/png', buffer: Buffer.from(picture, 'base64') },
    { name: 'crew.pdf', mimeType: 'application/pdf', buffer: Buffer.from('crew') },
  ])
  await expect.poll(() => names(page)).toEqual(['deck.pdf', 'quay.png', 'crew.pdf'])
}

test('files of a post can be put in order by pointer and by keyboard', async ({ page, server: { tenant } }) => {
  await openWorkbench(page, tenant, 'postfiles')
  await inEveryLook(page, tenant, async (place) => {
    await pick(page)
    await plans(page).getByText('Current cover image').waitFor()
    // Opens the options of quay.png, the second file, which bring the arrows that are used below.
    await plans(page).getByRole('button', { name: 'Options' }).nth(1).click()
    await expectSound(page, page.getByRole('region', { name: 'Files of a post' }), place)
  })

  // the arrow that was pressed keeps the focus, or at the end the other one takes it
  await plans(page).getByRole('button', { name: 'Move up' }).first().focus()
  await page.keyboard.press('Enter')
  await expect.poll(() => names(page)).toEqual(['quay.png', 'deck.pdf', 'crew.pdf'])
  // quay.png is now at the top and cannot go further up, so the focus has passed to the other
  // arrow. In the middle of the list both arrows work, and the pressed one keeps it.
  expect(await focused(page)).toBe('Move down')
  await page.keyboard.press('Enter')
  await expect.poll(() => names(page)).toEqual(['deck.pdf', 'quay.png', 'crew.pdf'])
  expect(await focused(page)).toBe('Move down')

  // The places are read once and then used for the pointer, so the list must no longer be moving.
  await settled(page)
  const from = (await plans(page).getByText('deck.pdf').boundingBox())!
  const to = (await plans(page).getByRole('textbox').last().boundingBox())!
  await page.mouse.move(from.x + 5, from.y + 5)
  await page.mouse.down()
  // Moves in 20 small steps, so that the page sees a drag and not a single jump.
  await page.mouse.move(from.x + 5, to.y, { steps: 20 })
  await expect.poll(async () => (await names(page)).slice(0, 2)).toEqual(['quay.png', 'crew.pdf']) // they have made way
  await page.mouse.up()
  await expect.poll(() => names(page)).toEqual(['quay.png', 'crew.pdf', 'deck.pdf'])

  // a press without a way is a click
  await plans(page).getByRole('button', { name: 'quay.png' }).click()
  await page.getByRole('dialog').getByRole('img').waitFor()
})

test('on a phone, a picture that is seen large stays while its post is read anew, and closes with the post or the chat', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const { id, userId, content } = tenant.data.posts.find((post) => post.content.form.photos)!
  const title = drawWords(random)
  const picture = page.getByRole('dialog').getByRole('img', { name: 'Image' })
  const article = page.locator('article') // beneath a dialog it has no role
  // Serves posts and the chat alike: it follows a path and opens the first photo within the given
  // place.
  const openPicture = async (path: string, place: Locator) => {
    await follow(page, path)
    const photo = place.locator('button', { has: page.locator('img[src*="/photos/"]') })
    await photo.first().click()
    await picture.waitFor()
  }
  // One step back has to close both the picture and what it was opened from, so the address must
  // be that of the list again.
  const goBack = async () => {
    await page.goBack()
    await page.waitForURL('**/posts')
    await page.getByRole('dialog').waitFor({ state: 'detached' })
  }
  await page.setViewportSize({ width: 390, height: 800 })
  await openAs(page, tenant, tenant.data.members[0]!, '/posts')

  await openPicture(`/posts/${id}`, article)
  // Changed in the server's data only. The new title in the article proves that the post was read
  // anew before the picture is looked for again.
  content.title = title
  await askServer(page)
  await article.filter({ hasText: title }).waitFor()
  await picture.waitFor()
  await goBack()
  await openPicture(CREW_CHAT, chatOf(page).rows)
  await goBack()

  await openPicture(`/posts/${id}`, article)
  // Deleted in its author's name while the picture is open. Nobody goes back this time, so the
  // dialog has to close by itself.
  await tenant.execute({ query: `mutation { deletePost(postId: ${id}) { id } }` }, userId)
  await page.getByText('This post has been deleted.').waitFor()
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await expectProblems(problems, /appRouter/)
})
