/*
 * Saves a badge, a newsletter and a profile while the server holds back a read that the save waits
 * for. Each form runs through the same steps: fill, hold, press save, try to type on, release.
 * What gets stored must be the text as it was when save was pressed.
 */
import { expect } from 'vitest'
import { administratorOf, openAs } from '../member'
import { test } from '../test'
import { drawWords } from '../writing'

test('a record is stored as it stood at the press, and takes no letter while it is read before that', async ({
  page,
  random,
  server: { tenant },
}) => {
  const { badges, newsletters } = tenant.data
  const [badge, letter, chiara] = [badges[0]!, newsletters[0]!, administratorOf(tenant)]
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click()
  const forms = [
    {
      path: '/badges',
      open: () => press(`Edit: ${badge.name}`),
      field: 'Name',
      save: 'Save',
      read: 'GetBadgeDetails',
      // A function, so that the name is read after the save and not when this list is built.
      stored: () => badge.name,
    },
    {
      path: '/newsletter',
      open: () =>
        page.getByRole('group', { name: letter.subjectText, exact: true }).getByRole('button').first().click(),
      field: 'Subject',
      save: 'Save newsletter',
      read: 'GetAllNewsletters',
      stored: () => letter.subjectText,
    },
    {
      path: `/members/${chiara.id}/profile`,
      open: () => press('Edit'),
      field: 'First name',
      save: 'Save changes',
      read: 'GetMemberProfile',
      stored: () => chiara.firstName,
    },
  ]
  for (const [at, { path, open, field, save, read, stored }] of forms.entries()) {
    const words = drawWords(random)
    // The first round signs in on its way to the page; index 0 is falsy. Later rounds reuse that
    // session.
    await (at ? page.goto(path) : openAs(page, tenant, chiara, path))
    await open()
    const input = page.getByRole('textbox', { name: field, exact: true })
    await input.fill(words)
    // Held only once the form is open and filled, as the form may need the same query to open.
    // Calling answer lets the read through.
    const answer = tenant.hold(read)
    await press(save)
    // force skips Playwright's wait for an enabled field, which would otherwise block here if the
    // form is locked.
    await input.click({ force: true }) // as somebody does who goes on writing
    await page.keyboard.type(' and more')
    // Checked before the answer is released, while the save is still pending.
    expect(await input.inputValue()).toBe(words)
    answer()
    await input.waitFor({ state: 'detached' })
    expect(stored()).toBe(words)
  }
})
