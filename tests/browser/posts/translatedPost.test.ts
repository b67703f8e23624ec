/*
 * Has an author read his own post in translation and then bookmark, print and edit it. The page
 * shows texts marked with [es], while the title field, another member's page and the list at home
 * must have the words as written. The post and its comments are set up in the tenant's data before
 * the page opens, and what was printed is gathered in the window's name until the end.
 */
import { commentAs } from 'tests/commentAs'
import { expect } from 'vitest'
import { listOf } from '../feed'
import { openElsewhere } from '../member'
import { follow } from '../page'
import { test } from '../test'
import { drawWords, readElsewhere } from '../writing'

/** By Ben, who reads it on a phone in the dark. */
const POST = 1

test('a translated post stays what its author wrote: for bookmarks, an edit, and everybody else', async ({
  browser,
  random,
  server: { tenant },
}) => {
  const { data } = tenant
  // JSON comes as text from there
  tenant.changeSettings({ graphql_settings: { ...data.appSettings.graphql_settings, useAppSync: true } })
  for (const plugin of data.plugins)
    if (['PostLanguageTranslator', 'PostPrinter', 'SpecializedExtraAcknowledge'].includes(plugin.type))
      plugin.active = true
  const [ada, ben] = data.members
  const [title, word, text, comment, reply] = Array.from({ length: 5 }, () => drawWords(random, 2))
  const post = data.posts.find(({ id }) => id === POST)!
  post.content.title = title!
  post.content.form.body!.value = `<p>${text}</p>`
  post.createdTimestamp = Math.floor(Date.now() / 1000) // at the top of the list
  // The comment comes first, because the reply needs its id to be placed beneath it.
  const commentId = await commentAs(tenant, ada!.id, POST, comment!)
  await commentAs(tenant, ada!.id, POST, reply!, commentId)

  const page = await openElsewhere(browser, tenant, ben!, `/posts/${POST}`, {
    viewport: { width: 390, height: 800 },
    colorScheme: 'dark',
  })
  // Matches the whole text, so an original isn't found inside its translation, which has [es]
  // before it.
  const read = (words: string) => page.getByText(words, { exact: true }).first()
  await page.getByRole('combobox', { name: 'Read in another language' }).click()
  await page.getByRole('option', { name: 'Español' }).click()
  for (const original of [title, text, comment]) await read(`[es] ${original}`).waitFor()
  await page.getByRole('button', { name: 'Load replies' }).click()
  await read(`[es] ${reply}`).waitFor()

  await page.getByRole('button', { name: 'More' }).first().click()
  await page.getByRole('menuitem', { name: 'Bookmark' }).click()
  await page.getByText('Post bookmarked').waitFor()
  await read(`[es] ${title}`).waitFor()

  const print = page.getByRole('button', { name: 'Print' })
  const topOf = async (element: typeof print) => (await element.boundingBox())!.y
  const top = await topOf(read(`[es] ${text}`))
  // A smaller y is higher up, so both buttons must stand below the start of the translated text.
  for (const button of [print, page.getByRole('button', { name: 'Acknowledge' })])
    expect(await topOf(button)).toBeGreaterThan(top)
  // Runs in each document loaded from now on, frames included, and replaces the print dialog,
  // which a test can't read. The color, scheme and text go to the name of the topmost window,
  // which outlasts the frame. They are appended, so a second print would show.
  await page.addInitScript(() => {
    window.print = () => {
      const { color, colorScheme } = getComputedStyle(document.querySelector('h1')!)
      window.top!.name += `${color} on ${colorScheme} ${document.body.textContent}`
    }
  })
  // Two quick clicks must lead to a single print, which is counted at the end.
  await print.dblclick()
  for (const printed of ['rgb(0, 0, 0) on light', title, text, reply])
    await expect.poll(() => page.evaluate(() => window.name)).toContain(printed)

  await page.getByRole('button', { name: 'Edit', exact: true }).first().click()
  const field = page.getByRole('textbox', { name: 'Title' })
  // The field must hold the title as written; with the translation in it, publishing would
  // overwrite the original.
  expect(await field.inputValue()).toBe(title)
  await field.fill(`${title} ${word}`)
  await page.getByRole('button', { name: 'Publish changes' }).click()
  await page.getByRole('heading', { name: `${title} ${word}` }).waitFor()
  await read(`[es] ${text}`).waitFor()

  const elsewhere = await readElsewhere(browser, tenant, ada!, POST)
  for (const written of [`${title} ${word}`, text!]) await elsewhere.getByText(written, { exact: true }).waitFor()
  await follow(page, '/home')
  await listOf(page).row(`${title} ${word}`).waitFor()
  expect(await page.getByText('[es]').count()).toBe(0)
  // One print leaves the separator once and so gives two pieces; two prints would give three.
  expect((await page.evaluate(() => window.name)).split(' on light ')).toHaveLength(2) // one print
})
