/*
 * Deletes and copies forms from the list while the tenant's answers are dropped, refused or held
 * back. Each failure that is provoked is also claimed with expectProblems, right after it has
 * shown on the page. Both tests go on in the same page after a failure, so every step relies on
 * what the one before has left open.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { administratorOf, openAs } from '../member'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

test('a form goes only when the server says that no folder uses it', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const { data } = tenant
  const [name, folderName] = [drawWords(random, 2), drawWords(random, 2)]
  // A copy of a task form with its own id and name, so that deleting it touches no other form.
  const form = { ...data.forms.find(({ type }) => type === 'task')!, id: 900, name }
  data.forms.push(form)
  const room = data.rooms[0]!
  await openAs(page, tenant, administratorOf(tenant), '/forms')
  // An open dialog hides the list behind it from the accessibility tree, and the card has to be
  // counted even then.
  const card = page.getByRole('group', { name, exact: true, includeHidden: true })
  const dialog = page.getByRole('dialog', { name: 'Delete Form' })
  const confirm = dialog.getByRole('button', { name: 'Delete form' })

  await press(page, `Delete: ${name}`)
  await confirm.waitFor()
  await press(page, 'Cancel')

  const folder = { ...room.folders[0]!, id: 90_000, name: folderName, formId: form.id }
  // The page is not told of this folder. It can learn of it only by asking again when Delete is
  // pressed.
  room.folders.push(folder)
  await press(page, `Delete: ${name}`)
  await dialog.getByRole('link', { name: `${room.name} > ${folderName}` }).waitFor()
  expect(await confirm.count()).toBe(0)
  await press(page, 'Cancel')

  const answerAgain = tenant.reply('GetFormWithFolders', { drop: true })
  await press(page, `Delete: ${name}`)
  const tryAgain = dialog.getByRole('button', { name: 'Try again' })
  await tryAgain.waitFor()
  // With no answer about the folders, deleting must not be offered either.
  expect(await confirm.count()).toBe(0)
  await expectProblems(problems, /Failed to fetch/, /net::/)
  // The folder goes before answers are let through again, so the retry finds the form unused.
  room.folders = room.folders.filter((each) => each !== folder)
  answerAgain()
  await tryAgain.click()

  const reason = drawWords(random)
  // Fails once. The dialog has to stay open, because the same button is pressed again below.
  tenant.reply('DeleteForm', { error: reason, times: 1 })
  await confirm.click()
  await page.getByText(reason).waitFor()
  await expectProblems(problems, new RegExp(reason))
  expect(await card.count()).toBe(1)

  const unread = drawWords(random)
  // The deletion itself works this time, but reading the list anew fails. The card has to go all
  // the same.
  tenant.reply('GetForms', { error: unread, times: 1 })
  await confirm.click()
  await page.getByText('The form has been deleted.').waitFor()
  await card.waitFor({ state: 'detached' })
  await expectProblems(problems, new RegExp(unread))
  expect(await card.count()).toBe(0)
  await expect.poll(() => page.evaluate(() => document.activeElement?.role)).toBe('group') // the card beside it
})

test('a copy gets the name that was typed while its form was on the way', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const { data } = tenant
  const [name, reason] = [drawWords(random, 2), drawWords(random)]
  await openAs(page, tenant, administratorOf(tenant), '/forms')
  // Holds back the answer until arrive is called, which leaves time to type a name.
  const arrive = tenant.hold('GetForm')
  await press(page, 'New form')
  await press(page, 'Start from “Discussion”')
  const input = page.getByRole('textbox', { name: 'Name' })
  await input.fill(name)
  arrive()
  // This checkbox stands for the arrival of the form; only then does it mean something that the
  // typed name is still there.
  const preview = page.getByRole('checkbox', { name: 'Show preview (discussion)' })
  await preview.waitFor()
  expect(await input.inputValue()).toBe(name)

  tenant.reply('CopyForm', { error: reason, times: 1 })
  await press(page, 'Create and edit')
  await page.getByRole('dialog').getByText(reason).waitFor()
  await expectProblems(problems, new RegExp(reason))
  expect(await input.inputValue()).toBe(name)

  await preview.check()
  await page.getByRole('dialog').getByText('Hashtags').waitFor()
  for (let presses = 0; presses < 8; presses++) {
    await page.keyboard.press('Tab')
    // Eight steps of Tab must not lead into a part of the page that is marked inert.
    expect(await page.evaluate(() => !!document.activeElement?.closest('[inert]'))).toBe(false)
  }
  await press(page, 'Create and edit')
  await expect.poll(() => new URL(page.url()).pathname).toBe(`/forms/${data.forms.at(-1)!.id}`)
  await expect.poll(() => page.getByRole('dialog').count()).toBe(0) // both have closed
  // Exactly one, so the refused attempt has left no form behind.
  expect(data.forms.filter((form) => form.name === name)).toHaveLength(1)
})
