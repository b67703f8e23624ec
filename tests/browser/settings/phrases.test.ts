/*
 * One member adds a language and translates three phrases in the grid, the last of them after a
 * refused save, while a second member's profile is opened in another browser. That second member
 * then picks the language and must see the saved words, with the default wording where nothing was
 * written. The grid steps go through write, which filters down to a phrase and types into its
 * cell. The stored language map is polled between the steps.
 */
import { expect } from 'vitest'
import { openAs, openElsewhere } from '../member'
import { follow } from '../page'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

test('members who choose a new language read what is saved of it, and defaults for the rest', async ({
  page,
  browser,
  random,
  problems,
  server: { tenant },
}) => {
  const { data } = tenant
  // The arrow function hands over the count alone; passing drawWords itself to map would give it
  // the count in the place of random.
  const [name, title, button, refused, reason] = [1, 2, 2, 2, 3].map((count) => drawWords(random, count))
  const [ada, ben] = ['super', 'none'].map((level) => data.members.find(({ adminLevel }) => adminLevel === level)!)
  await openAs(page, tenant, ada!, '/languages')
  await page.getByText(/^1–100 of/).waitFor()
  const headers = page.getByRole('columnheader')
  const before = await headers.allTextContents()

  // Double clicks here and on Save must still leave one new language, which the single added
  // column header and the length of 3 below prove.
  await page.getByRole('button', { name: 'New language' }).dblclick()
  for (const [label, text] of Object.entries({ name, code: 'xx', region: 'YY' }))
    await page.getByRole('textbox', { name: `Language ${label}` }).fill(text!)
  await page.getByRole('button', { name: 'Save' }).dblclick()
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await expect.poll(() => headers.allTextContents()).toEqual([...before, `3: '${name}' xx-YY`])
  expect(data.settings.languages).toHaveLength(3)
  // Not awaited yet, so the other browser loads while phrases are being written here. The promise
  // is awaited once the reader is needed.
  const opening = openElsewhere(browser, tenant, ben!, `/members/${ben!.id}/profile#settings`)

  const filter = page.getByRole('textbox', { name: 'Find phrases' })
  // Row 0 holds the headers, so row 1 is the first match. The cell is found once that row carries
  // the id, and last() takes the newest language, whose column was appended at the end.
  const cellOf = (id: string) =>
    page
      .getByRole('row')
      .nth(1) // else the filter might still move it
      .filter({ has: page.getByRole('gridcell', { name: id, exact: true }) })
      .getByRole('gridcell')
      .last()
  const write = async (id: string, text: string) => {
    // The phrase is searched with spaces: account_settings becomes "account settings".
    await filter.fill(id.replaceAll('_', ' '))
    await cellOf(id).dblclick()
    await page.keyboard.type(text)
    await page.keyboard.press('Enter')
  }
  await write('account_settings', title!)
  await write('new_post', button!)
  await expect
    .poll(() => data.settings.languages[2]!.languageMap)
    .toEqual({ account_settings: title, new_post: button })
  // One refusal is enough: the second attempt at the same phrase then reaches the stored map.
  tenant.reply('UpdateLanguageValue', { error: reason, times: 1 })
  await write('reset_tutorials', refused!)
  await page.getByText(reason!).waitFor()
  await expectProblems(problems, new RegExp(reason!))
  // it stays in its cell, and the keyboard saves it as it is
  await page.getByRole('gridcell', { name: `Not saved ${refused}`, exact: true }).press('Enter')
  // The Enter before this opens the cell with the refused text in it; this one submits that text
  // without a letter typed.
  await page.keyboard.press('Enter')
  await expect.poll(() => data.settings.languages[2]!.languageMap.reset_tutorials).toBe(refused)
  await filter.fill(title!)
  // Two rows are the header and a single match, so the filter finds translated text as well as
  // ids.
  await expect.poll(() => page.getByRole('row').count()).toBe(2)
  expect(await cellOf('account_settings').textContent()).toBe(title)

  const reader = await opening
  await reader.getByRole('combobox', { name: 'Language Setting' }).click()
  await reader.getByRole('option', { name }).click()
  await reader.getByText(title!).waitFor()
  await reader.getByRole('banner').getByRole('button', { name: button }).waitFor()
  await reader.getByRole('button', { name: refused }).waitFor()
  // This label was not translated, so it still goes by its default name after the switch.
  await reader.getByRole('combobox', { name: 'Language Setting' }).waitFor()

  await follow(page, `/members/${ada!.id}/profile#settings`)
  await expectProblems(problems, /appRouter.navigate/)
  await page.getByRole('combobox', { name: 'Language Setting' }).click()
  await page.getByRole('option', { name }).waitFor()
})
