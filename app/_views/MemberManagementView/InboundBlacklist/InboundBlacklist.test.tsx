/*
 * Tests blocking and removing senders through the page, with a tenant whose blacklist is set by
 * hand. Besides plain success and refusal, the tests cover lost answers, a list that could not be
 * read yet, and changes made elsewhere in the meantime. Several also count the requests sent,
 * since a change must not go out more often than intended.
 */
import { screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { changeUnanswered } from 'tests/changeUnanswered'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import InboundBlacklist from '.'

const field = () => screen.getByRole('textbox', { name: 'Email address, or @domain' })
const add = () => screen.getByRole('button', { name: 'Block sender' })
const senders = () => screen.queryAllByRole('listitem').map(({ textContent }) => textContent)
const blacklist = (...texts: string[]) =>
  texts.map((text, index) => ({ id: index + 1, text, type: 'domain', deleted: text === 'gone' }))

// Blanks around a domain are fine because the text is trimmed first; a blank alone is trimmed to
// nothing and can't be sent.
test.each([
  ['ada@spam.example', true],
  [' @spam.example ', true],
  ['spam.example', false],
  ['ada@', false],
  ['@', false],
  [' ', false],
])('"%s" can be blocked: %s', async (text, isValid) => {
  renderWithTenant(<InboundBlacklist />)
  await userEvent.type(field(), text)
  expect(add()).toHaveProperty('disabled', !isValid)
})

test('a blocked sender joins the list as the server has it, and a refused one stays as typed', async () => {
  const tenant = createTenant()
  tenant.data.blacklist = blacklist('@a.example', 'gone')
  const { sent } = renderWithTenant(<InboundBlacklist />, { tenant })
  // The deleted entry is in the tenant's data but must not be listed.
  await expect.poll(senders).toEqual(['@a.example'])
  tenant.reply('AddToBlacklist', { error: 'The sea is rough', times: 1 })
  // The blank before Enter shows two things: the request carries the trimmed text, while the field
  // keeps what was typed.
  await userEvent.type(field(), '@b.example {Enter}')
  await screen.findByText('The sea is rough')
  expect(field()).toHaveProperty('value', '@b.example ')
  // Even a blank counts as an edit and clears the message, though the trimmed text stays the same.
  await userEvent.type(field(), ' ')
  expect(screen.queryByText('The sea is rough'), 'about another text').toBeNull()
  // While the answer is held back, the second click of the double click meets a running request
  // and must not send another.
  const release = tenant.hold('AddToBlacklist')
  await userEvent.dblClick(add())
  release()
  await expect.poll(senders).toEqual(['@a.example', '@b.example'])
  expect(field()).toHaveProperty('value', '')
  // One request from the refused attempt and one from the double click.
  expect(sent.filter((each) => 'AddToBlacklist' in each)).toEqual(
    Array(2).fill({ AddToBlacklist: { text: '@b.example' } }),
  )
})

test('what is blocked before the list has come stands beside all others', async () => {
  const tenant = createTenant()
  tenant.data.blacklist = blacklist('@a.example')
  tenant.reply('GetBlacklist', { error: 'The sea is rough', times: 1 })
  renderWithTenant(<InboundBlacklist />, { tenant })
  await screen.findByText('The sea is rough')
  await userEvent.type(field(), '@b.example{Enter}')
  await expect.poll(field).toHaveProperty('value', '')
  // The sender is blocked by now, but the list is still unread. Showing the new entry alone would
  // pass it off as the whole list.
  expect(senders()).toEqual([])
  await userEvent.click(screen.getByRole('button', { name: 'Try again' }))
  await expect.poll(senders).toEqual(['@a.example', '@b.example'])
})

test('a sender whose removal is refused stays, and the last one leaves an empty list', async () => {
  const tenant = createTenant()
  tenant.data.blacklist = blacklist('@a.example')
  renderWithTenant(<InboundBlacklist />, { tenant })
  const remove = await screen.findByRole('button', { name: 'Remove: @a.example' })
  // Only the first removal is refused, so the second click on the same button goes through.
  tenant.reply('RemoveFromBlacklist', { error: 'The tide is out', times: 1 })
  await userEvent.click(remove)
  await screen.findByText('The tide is out')
  expect(senders()).toEqual(['@a.example'])
  await userEvent.click(remove)
  await screen.findByText('No blocked senders yet')
  // The focused button vanishes with its entry; the focus has to land on the list instead of
  // getting lost.
  expect(document.activeElement).toBe(screen.getByRole('list'))
})

// The first value only completes the test's title; the second is handed to changeUnanswered.
test.each([
  ['up', false],
  ['down for a while', true],
])(
  'though only the answers get lost, a sender is blocked, removed and blocked again: the line is %s',
  async (_, isDown) => {
    const tenant = createTenant()
    tenant.data.blacklist = blacklist('@a.example')
    // Fetched before it is replaced, because the replacement below still calls it.
    const { addToBlacklist } = tenant.rootValue
    // some servers tidy what was typed, and take up a removed entry again under its id
    tenant.rootValue.addToBlacklist = ({ text }, caller) => {
      tenant.data.blacklist = tenant.data.blacklist.filter(({ deleted }) => !deleted)
      return addToBlacklist({ text: text.toLowerCase() }, caller)
    }
    const { sent } = renderWithTenant(<InboundBlacklist />, { tenant })
    await expect.poll(senders).toEqual(['@a.example'])
    const failures = () => screen.queryAllByText(/can’t be reached/).length
    // The second round blocks the sender that the first one removed, so a leftover mark of that
    // removal would keep it out of the list.
    for (const round of [1, 2]) {
      // Typed with a capital and listed in lower case: the entry must show the server's spelling,
      // and the field must be emptied although the two differ.
      await changeUnanswered(tenant, 'AddToBlacklist', isDown, () => userEvent.type(field(), '@B.example{Enter}'))
      await expect.poll(senders).toEqual(['@a.example', '@b.example'])
      await expect.poll(field).toHaveProperty('value', '')
      await changeUnanswered(tenant, 'RemoveFromBlacklist', isDown, () =>
        userEvent.click(screen.getByRole('button', { name: 'Remove: @b.example' })),
      )
      await expect.poll(senders).toEqual(['@a.example'])
      await expect.poll(failures).toBe(0)
      // Each round may send one addition and one removal, so 2 requests after the first and 4
      // after the second. Recovering from a lost answer must not send the change again.
      expect(sent.filter((each) => 'AddToBlacklist' in each || 'RemoveFromBlacklist' in each)).toHaveLength(2 * round)
    }
  },
)

test('who is blocked or removed a second time, by the browser itself or after a colleague, counts as such', async () => {
  const tenant = createTenant()
  tenant.data.blacklist = blacklist('@a.example')
  renderWithTenant(<InboundBlacklist />, { tenant })
  await expect.poll(senders).toEqual(['@a.example'])
  // This sender is on the list that the page holds, so the attempt ends in a message and the text
  // stays in the field.
  await userEvent.type(field(), '@a.example{Enter}')
  await screen.findByText('"@a.example" is on the list already')
  expect(field()).toHaveProperty('value', '@a.example')

  tenant.data.blacklist = blacklist('gone', '@b.example')
  await userEvent.clear(field())
  await userEvent.type(field(), '@b.example{Enter}')
  await expect.poll(senders).toEqual(['@b.example'])
  await expect.poll(field).toHaveProperty('value', '')
  // The entry is gone before the click, so the removal finds nothing to remove and must still
  // count as done.
  tenant.data.blacklist = []
  await userEvent.click(screen.getByRole('button', { name: 'Remove: @b.example' }))
  await screen.findByText('No blocked senders yet')
  expect(screen.queryByText(/is on the list already|There is no such entry/)).toBeNull()
})
