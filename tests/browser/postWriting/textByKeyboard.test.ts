/*
 * Edits a seeded draft with the keyboard and compares the stored body with the exact HTML
 * expected. The draft is changed in the tenant's data before the page opens, and one builder makes
 * both the starting body and the expected one. Focus moves between the text and its toolbars, so
 * most steps first wait for or check where it is. One click on the title, made to close the link
 * form, is the exception to the keyboard.
 */
import { expect } from 'vitest'
import { openAs } from '../member'
import { tabTo } from '../page'
import { test } from '../test'
import { drawWords, writingOf } from '../writing'

test('a picture is described and a table’s column deleted by keyboard, and Tab leads out of the table', async ({
  page,
  random,
  server: { tenant },
}) => {
  const [heading, description] = [drawWords(random), drawWords(random)]
  const cells = (names: string[]) => `<tr>${names.map((name) => `<td>${name}</td>`).join('')}</tr>`
  // The description goes in as a ready attribute after the style, because the comparison is of
  // plain strings and the order of attributes counts.
  const bodyOf = (alt: string, ...rows: string[][]) =>
    `<p>Pier <img class="fr-dii" src="/icon.svg" style="width: 60px;"${alt}> at dawn</p>` +
    `<table><tbody>${rows.map(cells).join('')}</tbody></table><p>Bye</p>`
  const post = tenant.data.posts.find(({ draft, content }) => draft && content.title?.includes('soup'))!
  post.content.title = heading!
  post.content.form.body = { name: 'body', value: bodyOf('', ['a', 'b'], ['c', 'd']) }
  // Reads the stored value anew at each call, so that a poll sees later saves.
  const body = () => post.content.form.body!.value

  const { title, text, open, question } = writingOf(page)
  await openAs(page, tenant, tenant.data.members[0]!)
  await open(heading!)
  const { keyboard } = page
  const press = async (...keys: string[]) => {
    for (const key of keys) await keyboard.press(key)
  }
  // The key is the one that moves between the tools: ArrowRight along a toolbar, ArrowDown in an
  // opened menu.
  const choose = async (name: string, key: 'ArrowRight' | 'ArrowDown') => {
    await tabTo(page, page.getByRole('button', { name, exact: true }), key)
    await press('Enter')
  }
  const isInText = () => text.evaluate((area) => area === document.activeElement)
  await tabTo(page, text)

  // Five steps to the right pass the five characters of "Pier " and stop at the picture, whose
  // tools Alt+F10 then reaches.
  await press('ControlOrMeta+Home', ...Array(5).fill('ArrowRight'), 'Alt+F10')
  await choose('Alternative text', 'ArrowRight')
  await keyboard.type(description!)
  await press('Enter')
  await expect.poll(isInText).toBe(true)
  // One line down from the picture lies the first row of the table. Deleting the column there
  // removes a and c and leaves b and d.
  await press('ArrowDown', 'Alt+F10')
  await choose('Column', 'ArrowRight')
  await choose('Delete column', 'ArrowDown')
  await expect.poll(isInText).toBe(true)
  const expected = bodyOf(` alt="${description}"`, ['b'], ['d'])
  await expect.poll(body).toBe(expected)

  // From the last cell: Escape, here and in the tools, closes no more than them.
  await press('ControlOrMeta+End', 'ArrowUp', 'Alt+F10', 'Escape')
  await expect.poll(isInText).toBe(true)
  await press('Tab')
  expect(await isInText()).toBe(false)
  await tabTo(page, text, 'Shift+Tab')
  // Tab right after Escape has to lead out too, and the count below shows that this Escape didn't
  // ask whether to leave the post.
  await press('Escape', 'Tab')
  expect(await isInText()).toBe(false)
  expect(await question.count()).toBe(0)

  // From the first cell: what was open there, and in the toolbar, doesn't cover what comes next.
  await tabTo(page, text, 'Shift+Tab')
  // The caret was in the last row, and the table has two, so one line up is the first cell.
  await press('ArrowUp')
  const tool = page.getByRole('button', { name: 'Delete table' })
  await tool.waitFor()
  await press('Shift+Tab')
  expect(await isInText()).toBe(false)
  await tool.waitFor({ state: 'detached' })
  await choose('Font size', 'ArrowRight')
  const size = page.getByRole('button', { name: '18 px' })
  await size.waitFor()
  await tabTo(page, title, 'Shift+Tab')
  await size.waitFor({ state: 'detached' })
  await tabTo(page, page.getByRole('button', { name: 'Bold' }))
  await choose('Insert link', 'ArrowRight')
  const form = page.getByRole('form', { name: 'Link' })
  await form.waitFor()
  await title.click()
  await form.waitFor({ state: 'detached' })
  expect(await title.evaluate((field) => field === document.activeElement)).toBe(true)

  await tabTo(page, text)
  await press('ControlOrMeta+End')
  await keyboard.type('!')
  // The last edit shows that the text still takes input and is saved after all the moves of the
  // focus.
  await expect.poll(body).toBe(expected.replace('Bye', 'Bye!'))
})
