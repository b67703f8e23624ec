/*
 * Opens the whole view at an address and checks which tabs a member gets and which one is
 * selected. The tab bar and the address must agree in both directions.
 */
import { screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { useLocation } from 'react-router'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import MemberManagementView from '.'

/**
 * Puts the router's address on the page, where a test can read it.
 */
const Address = () => {
  const { pathname, search, hash } = useLocation()
  return <output aria-label="Address">{pathname + search + hash}</output>
}
function open({ hash = '', query = '', ...who }: { hash?: string; query?: string; userId?: number }) {
  const tenant = createTenant()
  renderWithTenant(
    <>
      <MemberManagementView />
      <Address />
    </>,
    { tenant, start: `/membermanagement${query}#${hash}`, ...who },
  )
  return tenant
}
const tabs = () => screen.findAllByRole('tab')
const selected = () => screen.queryAllByRole('tab', { selected: true }).map(({ textContent }) => textContent)

test.each([
  ['a super administrator', 1, 9],
  ['an administrator of the tenant', 3, 9],
  ['an administrator of a team', 4, 6],
  ['any other member', 2, 6],
])('%s finds the tools that are meant for them', async (_, userId, count) => {
  open({ userId })
  // Three of the nine tabs are for those who look after the whole tenant, which leaves six for the
  // others.
  await expect.poll(async () => (await tabs()).length).toBe(count)
  expect(selected()).toEqual(['Member details'])
})

test('the address selects the tab, and each tab has an address of its own', async () => {
  const complain = vi.spyOn(console, 'error')
  open({ userId: 1, query: '?syncSettingId=7', hash: 'email-suppression' })
  await expect.poll(selected).toEqual(['Suppressed addresses'])
  await userEvent.click(screen.getByRole('tab', { name: 'Blocked senders' }))
  await expect.poll(selected).toEqual(['Blocked senders'])
  // The tab's route has no query, so syncSettingId is gone after the change.
  expect(screen.getByRole('status', { name: 'Address' }).textContent).toBe('/membermanagement#inbound-blacklist')
  expect(complain).not.toHaveBeenCalled()
})

test('an address that leads to no tab of the member selects none', async () => {
  const complain = vi.spyOn(console, 'error')
  open({ userId: 2, hash: 'external-sync' })
  // Waits for the bar first; before it is there, nothing would be selected anyway.
  await tabs()
  // The tab exists but is filtered out for this member, so findIndex gives -1, not the first tab.
  expect(selected()).toEqual([])
  expect(screen.queryByRole('tabpanel')).toBeNull()
  expect(complain).not.toHaveBeenCalled()
})
