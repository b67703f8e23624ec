/*
 * Subscribes to a search and unsubscribes again, with the server refusing the first try each time.
 * After a refusal the button must still show the old state and the reason must be readable; after
 * consent both the button and the saved searches change.
 */
import { expect } from 'vitest'
import { openAs } from '../member'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

test('a search is followed once the server agrees, and left alone where it refuses', async ({
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const name = drawWords(random)
  const [reason, otherReason] = [`No ${name}`, `Keep ${name}`]
  // The query holds &, # and +, which would end or alter it if they weren't encoded, so the
  // subscription is tested on an address that needs care.
  await openAs(page, tenant, tenant.data.members[0]!, `/search?q=${encodeURIComponent(`${drawWords(random)} R&D #1+`)}`)
  // Without an exact match “Subscribe” would find “Subscribed” as well, and the two states
  // couldn't be told apart.
  const button = (text: string) => page.locator('main').getByText(text, { exact: true })
  const toasts = page.locator('.toast-container > * > *')
  const followed = () => tenant.data.savedSearches.filter(({ subscribed }) => subscribed).map(({ name }) => name)

  await button('Subscribe').click()
  const dialog = page.getByRole('dialog', { name: 'Subscribe to this search' })
  await dialog.getByRole('textbox').fill(name)
  tenant.reply('SubscribeToSearch', { error: reason, times: 1 })
  const save = dialog.getByRole('button', { name: 'Save' })
  await save.click()
  await dialog.getByRole('alert').getByText(reason).waitFor()
  await expectProblems(problems, new RegExp(reason))
  expect(await dialog.getByRole('textbox').inputValue()).toBe(name)
  // The reason belongs in the dialog, which stays open with the name still filled in; no toast may
  // repeat it.
  expect([await toasts.allInnerTexts(), await button('Subscribe').count()]).toEqual([[], 1])

  await save.click()
  await button('Subscribed').waitFor()
  await expect.poll(() => toasts.allInnerTexts()).toEqual([`Subscribed to “${name}”`])
  await dialog.waitFor({ state: 'detached' })
  await page.reload()
  await button('Subscribed').waitFor()

  tenant.reply('UnsubscribeFromSearch', { error: otherReason, times: 1 })
  await button('Subscribed').click()
  await toasts.getByText(otherReason).waitFor()
  await expectProblems(problems, new RegExp(otherReason))
  // The member still follows the search, on the button as in the data, so the next click is a
  // second try at ending it.
  expect([await button('Subscribed').count(), followed()]).toEqual([1, [name]])
  await button('Subscribed').click()
  await button('Subscribe').waitFor()
  expect(followed()).toEqual([])
})
