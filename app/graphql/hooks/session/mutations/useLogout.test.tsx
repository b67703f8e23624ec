import { screen } from '@testing-library/react'
import { cookiesLoggedIn, setCookie } from 'kits/session-native/keyStore'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { RootContextProvider } from '~/Root/RootContext'
import { useLogout } from './useLogout'

function Outcome() {
  const { isLoggedIn, error } = useLogout(true)
  return isLoggedIn ? error?.message : 'Signed out'
}

test('a session that ends by itself does so once the server can be reached, and nobody has to try again', async () => {
  for (const key of ['session_key', 'shared_key']) setCookie(key, 'a')
  vi.spyOn(console, 'error').mockReturnValue()
  vi.stubGlobal('fetch', async () => Promise.reject(new TypeError('Failed to fetch')))
  renderWithTenant(
    <RootContextProvider>
      <Outcome />
    </RootContextProvider>,
  )
  await screen.findByText('Failed to fetch')
  vi.stubGlobal('fetch', async () => new Response('', { status: 503 }))
  await screen.findByText(/503/)
  expect(cookiesLoggedIn()).toBe(true)
  vi.stubGlobal('fetch', async () => Response.json({}))
  await screen.findByText('Signed out')
  expect(cookiesLoggedIn()).toBe(false)
})
