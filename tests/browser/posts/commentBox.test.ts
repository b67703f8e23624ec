/*
 * Checks the layout and focus of the comment box in a real browser: its height at rest, what shows
 * when it is used, and where things stand when it folds up again. Each test opens the same post as
 * the same member and takes its locators from the shared conversation helper. Measurements are
 * compared before and after an action, so the waits for focus and for height in between are part
 * of the check.
 */
import { photo } from 'tenant/src/data/attachments'
import { commentAs } from 'tests/commentAs'
import { expect } from 'vitest'
import { conversationOf } from '../conversation'
import { copyElsewhere } from '../copyElsewhere'
import { openAs } from '../member'
import { test } from '../test'

test('a comment box is one line until somebody turns to it, and nothing moves under the pointer that comes or goes', async ({
  page,
  server: { tenant },
}) => {
  await page.setViewportSize({ width: 1280, height: 700 })
  await openAs(page, tenant, tenant.data.members[1]!, '/posts/1')
  const { thread, composer, comment, editor } = conversationOf(page)
  const form = thread.locator('[data-comment-form]')
  // One line with its padding stays under 50 px; the opened box with its buttons is higher.
  const isLine = async () => (await form.boundingBox())!.height < 50
  const zone = form.getByRole('button', { name: /drop files/ })
  const send = form.getByRole('button', { name: 'Comment' })
  await composer.waitFor()
  expect([await isLine(), await zone.count(), await send.count()]).toEqual([true, 0, 0])
  // A difference of 0 means that the text fits its box, so the single line has nothing to scroll.
  expect(await composer.evaluate(({ scrollHeight, clientHeight }) => scrollHeight - clientHeight)).toBe(0)

  await composer.click()
  await editor.and(page.locator(':focus')).waitFor()
  await zone.waitFor()
  await send.waitFor()

  // the page is at its end, and gets shorter
  await thread.evaluate((element) => {
    // Scrolls whichever ancestor does the scrolling to its end; on the others this has no effect.
    // At the end, a page that gets shorter tends to shift what is on it.
    for (let at = element.parentElement; at; at = at.parentElement) at.scrollTop = at.scrollHeight
  })
  const like = comment('Does the 6:40').getByRole('button', { name: 'Like', exact: true })
  const before = await like.boundingBox()
  await like.hover()
  // The press takes the focus from the box, which folds up while the mouse button is still down.
  // If Like moved at that moment, the release would land on something else.
  await page.mouse.down()
  await expect.poll(isLine).toBe(true)
  expect(await like.boundingBox()).toEqual(before)
  await page.mouse.up()

  // A DataTransfer can only be made inside the page, so a handle to it is kept and given to both
  // events.
  const file = await page.evaluateHandle(() => {
    const data = new DataTransfer()
    data.items.add(new File(['6:40'], 'times.txt', { type: 'text/plain' }))
    return data
  })
  await page.locator('body').dispatchEvent('dragenter', { dataTransfer: file })
  await zone.waitFor()
  // The place to drop files shows during the drag without making the box higher, so nothing slides
  // away under the pointer.
  expect(await isLine()).toBe(true)
  await zone.dispatchEvent('drop', { dataTransfer: file })
  await form.getByTitle('times.txt').waitFor()
  // The file alone is enough to send: nothing has been typed here.
  await expect.poll(() => send.isEnabled()).toBe(true)

  // by keyboard its author goes on from here
  await send.click()
  await expect.poll(isLine).toBe(true)
  // The pressed button goes away with the folded box. The focus must then land elsewhere in the
  // thread and not fall back to the body of the page.
  await expect.poll(() => thread.evaluate((element) => element.contains(document.activeElement))).toBe(true)
})

test('a comment that ends with a table goes out at the first press', async ({ page, server: { tenant } }) => {
  await openAs(page, tenant, tenant.data.members[1]!, '/posts/1')
  const { composer, editor, press, thread } = conversationOf(page)
  await composer.click()
  await editor.and(page.locator(':focus')).waitFor()
  // The table is the whole comment, so no paragraph follows it when the button is pressed for the
  // first time.
  await copyElsewhere(page, '<table><tbody><tr><td>6:40</td></tr></tbody></table>')
  await page.keyboard.press('ControlOrMeta+V')
  await press('Comment')
  await thread.getByRole('article').getByRole('cell', { name: '6:40' }).waitFor()
})

test('who is led to the comment that they edit sees its first lines, however high its pictures make it', async ({
  page,
  server: { tenant },
}) => {
  const ben = tenant.data.members[1]!
  await commentAs(tenant, ben.id, 1, 'Before and after.')
  const { content } = tenant.data.posts.find(({ id }) => id === 1)!.comments.at(-1)!
  // Put into the data directly, before the page opens. Two photos make the comment high enough
  // that scrolling to its middle or end would hide the text.
  content.attachments = [1001, 1002].map((id) => photo(tenant.data.origin, 'summer', id))
  await openAs(page, tenant, ben, '/posts/1')
  const { comment, editor } = conversationOf(page)
  await comment('Before and after.').getByRole('button', { name: 'More' }).click()
  await page.getByRole('menuitem', { name: 'Edit comment' }).click()
  await editor.and(page.locator(':focus')).waitFor()
  await page.getByRole('button', { name: /^\d+ comments?$/ }).click()
  await editor.and(page.locator(':focus')).waitFor()
  // Both boxes are asked for together, so they describe the same position of the page as nearly as
  // possible.
  const [text, header] = await Promise.all([editor, page.getByRole('banner')].map((each) => each.boundingBox()))
  expect(text!.y).toBeGreaterThan(header!.height)
})

test('a picture that is picked on a phone shows above the buttons of its comment', async ({
  page,
  server: { tenant },
}) => {
  await page.setViewportSize({ width: 390, height: 844 })
  await openAs(page, tenant, tenant.data.members[1]!, '/posts/1')
  const { thread, composer, editor } = conversationOf(page)
  await composer.click()
  await editor.and(page.locator(':focus')).waitFor()
  const form = thread.locator('[data-comment-form]')
  await form.locator('input[type=file]').setInputFiles('tenant/photos/winter.jpg')
  const picture = form.locator('img').last()
  const isInView = () =>
    picture.evaluate((image) => {
      // A point 50 px inside the upper left corner of the picture must belong to the picture.
      // Below the window's edge the lookup gives null, and under the buttons it gives another
      // element.
      const { left, top } = image.getBoundingClientRect()
      return document.elementFromPoint(left + 50, top + 50) === image
    })
  await expect.poll(isInView).toBe(true)
})
