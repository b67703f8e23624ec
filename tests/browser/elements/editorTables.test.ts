/*
 * Checks the caret and the keys at the edges of a table, where a browser has no line of its own to
 * write in. The first test runs a list of cases through one editor, each with something pasted,
 * some keys and the HTML expected from them. The other two look at the caret between a table and
 * its neighbour, and at a press below the last table.
 */
import { expect } from 'vitest'
import { copyElsewhere } from '../copyElsewhere'
import { test } from '../test'
import { openWorkbench } from '../workbench'

const columns = '<colgroup><col width="64"></colgroup>'
/**
 * The cell text 12 occurs just once, so a replace on this string gives the expected table of a
 * case.
 */
const table = '<table><tbody><tr><td>12</td></tr></tbody></table>'

/** What is pasted, the keys that are pressed behind it, and what is stored then. */
const cases = [
  [table, 'Shift+Enter x', `${table}<p>x</p>`],
  [table, 'Backspace x', table.replace('12', '12x')],
  [`<p>a</p>${table}`, 'ControlOrMeta+Home End Delete x', `<p>ax</p>${table}`],
  [`${table}<p>ab</p>`, 'ArrowLeft Shift+ArrowUp x', `${table.replace('12', 'x')}<p>b</p>`],
  [`${table}<p>a</p>`, 'Shift+Home Shift+ArrowLeft x', `${table}<p>x</p>`],
  [`<p>a</p>${table}`, 'ControlOrMeta+Home Shift+ArrowDown x', `<p>x</p>${table}`],
  [`<ul><li>a${table}</li></ul>`, 'Delete x', `<p>a</p>${table}<p>x</p>`],
  [
    table.replace('<tbody>', `${columns}<tbody>`),
    'ControlOrMeta+A ControlOrMeta+B',
    table.replace('<tbody>', `${columns}<tbody>`).replace('12', '<strong>12</strong>'),
  ],
] as const

test('keys behind a table and formats around it leave its cells and columns, and the lines beside it, whole', async ({
  page,
  server: { tenant },
}) => {
  await openWorkbench(page, tenant, 'editorfiles')
  const { keyboard } = page
  await page.getByRole('textbox', { name: 'Post' }).click()
  for (const [pasted, keys, stored] of cases) {
    // Empties the editor, so that no case sees what the one before has left.
    await keyboard.press('ControlOrMeta+A')
    await keyboard.press('Backspace')
    await copyElsewhere(page, pasted)
    await keyboard.press('ControlOrMeta+V')
    // A blank separates the presses: "Shift+Enter x" is two of them.
    for (const key of keys.split(' ')) await keyboard.press(key)
    await expect
      .poll(async () => JSON.parse(await page.locator('pre').last().innerText()).html, { message: keys })
      .toBe(`<div class="pasted-cleaned">${stored}</div>`)
  }
})

test('who has been in the toolbar writes on between a table and the line behind it', async ({
  page,
  server: { tenant },
}) => {
  tenant.data.workbenchText.body = `${table}<p>b</p>`
  await openWorkbench(page, tenant, 'richtext')
  await page.getByRole('button', { name: 'Edit' }).click()
  const text = page.locator('[role=textbox][contenteditable]')
  await text.and(page.locator(':focus')).waitFor()
  // From behind "b" the first step leads before it and the second to the gap behind the table. A
  // visit to the toolbar must not lose that place.
  for (const key of ['ArrowLeft', 'ArrowLeft', 'Alt+F10', 'Escape', 'a']) await page.keyboard.press(key)
  expect(await text.locator('p').allInnerTexts()).toEqual(['a', 'b'])
})

test('a press below the last table leads to a line behind it, and a caret shows there', async ({
  page,
  server: { tenant },
}) => {
  await openWorkbench(page, tenant, 'editorfiles')
  const text = page.getByRole('textbox', { name: 'Post' })
  const height = async () => (await text.boundingBox())!.height
  await text.click()
  await copyElsewhere(page, `<p>a</p>${table}`)
  await page.keyboard.press('ControlOrMeta+V')
  // Moves the caret up to the first line, so that the presses below have to bring it down.
  await page.keyboard.press('ControlOrMeta+Home')
  for (const x of [20, 200]) {
    // The height is measured anew for each press, which lands 10 px above the lower edge.
    await text.click({ position: { x, y: (await height()) - 10 } })
    // The caret behind the table is drawn as the left border of a pseudo-element, so its style
    // tells whether it shows.
    await expect
      .poll(() => text.evaluate((area) => getComputedStyle(area, '::after').borderLeftStyle), { message: `${x} px` })
      .toBe('solid')
  }
  await page.keyboard.type('b')
  // The letter stands in a paragraph of its own, and the cell is untouched by it.
  expect(await text.locator('p').allInnerTexts()).toEqual(['a', 'b'])
})
