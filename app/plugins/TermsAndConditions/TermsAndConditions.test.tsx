import { act, screen } from '@testing-library/react'
import { createPlugin } from 'tenant/src/data/plugins'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { TermsAndConditions } from './TermsAndConditions'

test('the terms cover the client until the server knows that the member accepts them', async () => {
  const tenant = createTenant()
  const html = '<p>Bring a raincoat.</p><img src="x" onerror="alert(1)">'
  tenant.data.plugins.push(createPlugin(99, 'TermsAndConditions', { html }))
  tenant.data.members[0]!.clientSettings.termsAndConditionsAccepted = false
  const { unmount } = renderWithTenant(<TermsAndConditions />, { tenant })
  await screen.findByText('Bring a raincoat.')
  expect(document.querySelector('[onerror]')).toBeNull()

  const accept = () => act(async () => screen.getByRole('button').click())
  tenant.reply('AcceptTermsAndConditions', { error: 'Away', times: 1 })
  await accept()
  await expect.poll(() => screen.getByRole<HTMLButtonElement>('button').disabled).toBe(false)
  tenant.reply('AcceptTermsAndConditions', { body: { data: null }, times: 1 })
  await accept()
  await screen.findByText('The server has refused this change')
  await accept()
  await expect.poll(() => screen.queryByText('Bring a raincoat.')).toBeNull()

  unmount()
  const { sent } = renderWithTenant(<TermsAndConditions />, { tenant })
  await expect.poll(() => sent.some((operation) => 'GetClientSettings' in operation)).toBe(true)
  await act(async () => {})
  expect(screen.queryByRole('dialog')).toBeNull()
})

test.each([
  ['has none', { body: { data: { getUserClientSettings: null } } }],
  ["can't say what they are", { error: 'Away' }],
])('members accept them also where the server, asked for their settings, %s', async (_, answer) => {
  const tenant = createTenant()
  tenant.data.plugins.push(createPlugin(99, 'TermsAndConditions', { html: '<p>Bring a raincoat.</p>' }))
  tenant.reply('GetClientSettings', answer)
  renderWithTenant(<TermsAndConditions />, { tenant })
  await screen.findByText('Bring a raincoat.')
  await act(async () => screen.getByRole('button').click())
  await expect.poll(() => screen.queryByText('Bring a raincoat.')).toBeNull()
})
