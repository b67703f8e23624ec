import { fireEvent, screen, waitFor } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { UserSettings } from '../UserSettings'

/** What the cover of Ben offers, once all of it is there. */
async function coverOfBen({ reader, disabled = false }: { reader: number; disabled?: boolean }) {
  const tenant = createTenant()
  const ben = tenant.data.members[1]!
  const value = 'Ropes &amp; <b>knots'
  Object.assign(ben, { disabled, customFormFields: { job_title: { name: 'job_title', value } } })
  renderWithTenant(<UserSettings userId={ben.id} />, { tenant, userId: reader })
  await screen.findByText(/Ropes & <b>knots\)$/)
  return () => ['Edit', 'Send a private message', 'Subscribe'].map((name) => !!screen.queryByRole('button', { name }))
}

test.each([
  { who: 'himself', reader: 2, offers: [true, false, false] },
  { who: 'an administrator', reader: 1, offers: [true, true, true] },
  { who: 'another member', reader: 5, offers: [false, true, true] },
  { who: 'an administrator once Ben is disabled', reader: 1, disabled: true, offers: [true, false, false] },
])('the cover offers what $who can do about Ben, and the page has one heading', async ({ offers, ...setting }) => {
  const offered = await coverOfBen(setting)
  await expect.poll(offered).toEqual(offers)
  screen.getByRole('heading', { level: 1, name: /^Ben Okafor/ })
  expect(!!screen.queryByText('This member’s account is disabled')).toBe(!!setting.disabled)
})

test('while Ben is edited, the cover offers nothing else', async () => {
  const offered = await coverOfBen({ reader: 1 })
  await expect.poll(offered).toEqual([true, true, true])
  const edit = screen.getByRole('button', { name: 'Edit' })
  fireEvent.click(edit)
  // The form that follows has an "Edit" of its own.
  await waitFor(() => expect([edit.isConnected, ...offered().slice(1)]).toEqual([false, false, false]))
})
