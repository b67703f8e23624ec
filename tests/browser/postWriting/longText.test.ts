/*
 * These tests check the text editor where the text is longer than its frame. The first resizes a
 * picture and a table cell with the mouse, which works only if the handles lie exactly over what
 * they belong to, and then makes sure that the picture's size is stored. The second writes many
 * lines in a comment, in a post and in full screen, and asks after each word whether the caret's
 * line can be seen.
 */
import type { Locator, Page } from 'playwright-core'
import { publishPost } from 'tests/publishPost'
import { expect } from 'vitest'
import { conversationOf } from '../conversation'
import { openAs, openElsewhere } from '../member'
import { test } from '../test'

/**
 * Forty paragraphs push whatever follows them down, so that the text has to scroll before it can
 * be reached.
 */
const lines = Array.from({ length: 40 }, (_, line) => `<p>Line ${line}</p>`).join('')

/** Drags from the middle of a rectangle. */
async function drag(page: Page, { x, y, width, height }: DOMRect, [right, down]: [number, number]) {
  const [left, top] = [x + width / 2, y + height / 2]
  await page.mouse.move(left, top)
  await page.mouse.down()
  // A stop halfway gives the page more than one movement to follow. From a 10 by 10 rectangle at
  // (100, 200), a drag by [40, 40] runs from (105, 205) through (125, 225) to (145, 245).
  await page.mouse.move(left + right / 2, top + down / 2)
  await page.mouse.move(left + right, top + down)
  await page.mouse.up()
}

/**
 * `toJSON` makes a plain object that can be handed over from the browser. The values refer to the
 * window, as those of `page.mouse` do.
 */
const rectOf = (element: Locator) => element.evaluate((each) => each.getBoundingClientRect().toJSON() as DOMRect)

/** Whether the line with the caret can be read: within the text's own frame and the window, and below nothing else. */
const isCaretSeen = (text: Locator) =>
  text.evaluate((area) => {
    const { focusNode } = document.getSelection()!
    // The caret sits in a text node or, on an empty line, in the element itself; only elements
    // have a rectangle to measure.
    const line = focusNode instanceof Element ? focusNode : focusNode!.parentElement!
    const { left, top, bottom } = line.getBoundingClientRect()
    const frame = area.getBoundingClientRect()
    const isWithin = top >= frame.top - 1 && bottom <= frame.bottom + 1
    // The point lies just inside the line, at half its height. Outside the window nothing is found
    // there, and under a toolbar that toolbar is found; in both cases the text doesn't contain the
    // result.
    return isWithin && area.contains(document.elementFromPoint(left + 2, (top + bottom) / 2))
  })

test('a picture and a table below a long text get their size by hand, and keep it', async ({
  page,
  server: { tenant },
}) => {
  // The quotes are written as %22 because the picture stands inside an attribute that is itself in
  // double quotes.
  const svg = '<svg xmlns=%22http://www.w3.org/2000/svg%22 width=%2280%22 height=%2280%22/>'
  const picture = `<p><img src="data:image/svg+xml,${svg}" class="fr-dii" style="width: 80px;"></p>`
  const table = '<table style="width: 100%;"><tbody><tr><td>one</td><td>two</td></tr></tbody></table>'
  const wideTable = '<table><tbody><tr><td style="min-width: 2000px;">wide</td></tr></tbody></table>'
  const body = `${lines}${picture}${table}${wideTable}<p>End</p>`
  const post = await publishPost(tenant, { title: 'Long', form: { body } })
  await openAs(page, tenant, tenant.data.members[1]!, `/posts/${post.id}`)
  await page.getByRole('article').getByRole('button', { name: 'Edit', exact: true }).click()
  const text = page.getByRole('textbox', { name: 'Text' })
  const image = text.locator('img')
  await image.click()
  const frame = page.locator('.jodit-resizer')
  // The frame with the handles must lie exactly on the picture, although the text has been
  // scrolled to it.
  await expect.poll(async () => rectOf(frame)).toEqual(await rectOf(image))
  expect(await frame.locator('> div').count()).toBe(4)
  await drag(page, await rectOf(frame.locator('> div').nth(2)), [40, 40]) // to the button, which is still disabled
  // 80 pixels at first and 40 from the drag.
  await expect.poll(async () => Math.round((await rectOf(image)).width)).toBe(120)

  const cell = text.locator('td').first()
  await cell.hover()
  const { right, y, height, width } = await rectOf(cell)
  // The handle for the column appears when the mouse is near the cell's edge, here 2 pixels inside
  // it.
  await page.mouse.move(right - 2, y + height / 2)
  const edge = page.locator('.jodit-table-resizer')
  await edge.waitFor()
  // With 0 digits the two tops may differ by less than half a pixel.
  expect((await rectOf(edge)).y).toBeCloseTo((await rectOf(text.locator('table').first())).y, 0)
  await drag(page, await rectOf(edge), [60, 0])
  await expect.poll(async () => Math.round((await rectOf(cell)).width - width)).toBe(60)

  // The table with the 2000 pixel cell has to overflow inside the text's frame.
  const hidden = await text.evaluate((area) => area.scrollWidth - area.clientWidth)
  expect(hidden, 'the text scrolls sideways within its frame').toBeGreaterThan(0)

  await page.getByRole('button', { name: 'Publish changes' }).click()
  await expect.poll(() => post.content.form.body?.value).toContain('width: 120px')
  await page.reload()
  await expect.poll(async () => (await rectOf(page.getByRole('article').locator('img.fr-dii'))).width).toBe(120)
})

test('the line that is written stays in view, in comments, in posts and in full screen', async ({
  browser,
  server: { tenant },
}) => {
  const userAgent = 'Mozilla/5.0 (Linux; Android 14) Chrome/140.0 Mobile Safari/537.36'
  const phone = { userAgent, viewport: { width: 390, height: 700 } }
  // The phone must come last, since its turn ends the whole test before the part about full
  // screen.
  for (const device of [undefined, phone]) {
    const page = await openElsewhere(browser, tenant, tenant.data.members[1]!, '/posts/1', device)
    const writeLines = async (text: Locator) => {
      await text.click()
      await page.keyboard.press('ControlOrMeta+End')
      // Enough empty lines to move the caret far down. Each word is then checked on a line of its
      // own, as Enter follows every check.
      for (let line = 0; line < 25; line++) await page.keyboard.press('Enter')
      for (const word of ['one', 'two']) {
        await page.keyboard.type(word)
        await expect.poll(() => isCaretSeen(text)).toBe(true)
        await page.keyboard.press('Enter')
      }
    }
    await writeLines(conversationOf(page).composer)
    await page.getByRole('article').getByRole('button', { name: 'Edit', exact: true }).click()
    await writeLines(page.getByRole('textbox', { name: 'Text' }))
    if (device) return // phones have no full screen
    await page.getByRole('button', { name: 'Full screen' }).click()
    await writeLines(page.getByRole('dialog').getByRole('textbox', { name: 'Text' }))
  }
})
