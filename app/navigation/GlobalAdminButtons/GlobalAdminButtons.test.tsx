/*
 * Checks who sees which buttons and what the buttons do, against a made-up tenant. `draw` changes
 * the first member, renders the row and waits until the user is in the Apollo cache; the tests
 * then find the buttons by their labels. The tenant's replies and the browser's storage show what
 * a click has brought about.
 */
import { gql, InMemoryCache } from '@apollo/client'
import { screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import * as reload from 'kits/session-native/reload'
import { fakeMedia } from 'kits/settings-theme/fakeMedia'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { PersistorProvider } from '~/graphql/client/PersistorContext'
import { createPersistor, type Persistor } from '~/graphql/client/persistor'
import { EditThemeContextProvider } from '../EditThemeContext'
import { GlobalAdminButtons } from './GlobalAdminButtons'

async function draw(member: object, persistor?: Persistor) {
  const tenant = createTenant()
  Object.assign(tenant.data.members[0]!, member)
  const drawn = renderWithTenant(
    <PersistorProvider persistor={persistor}>
      <EditThemeContextProvider>
        <GlobalAdminButtons />
      </EditThemeContextProvider>
    </PersistorProvider>,
    { tenant, appSettings: { graphql_settings: { appSyncAvailable: true } } },
  )
  // Before the user has come no one has any rights. Without this wait an empty row could mean "not
  // loaded yet" instead of "not allowed".
  await waitFor(() => expect(JSON.stringify(drawn.client.extract())).toContain('"username"'))
  return drawn
}
const names = () => screen.queryAllByRole('button').map((button) => button.getAttribute('aria-label'))

// Each right needs its full condition: the theme the super level and a desktop, AppSync the
// username in whatever case. An alias of the same wording is not enough.
test.each([
  ['a super administrator', 1300, { adminLevel: 'super' }, ['Edit theme']],
  ['a super administrator on a tablet', 800, { adminLevel: 'super' }, []],
  ['an administrator', 1300, { adminLevel: 'app' }, []],
  ['the support', 800, { adminLevel: 'none', username: 'APPsupport' }, ['Turn on AppSync']],
  ['a member who is only called so', 800, { adminLevel: 'none', alias: 'AppSupport' }, []],
])('%s at %i px', async (_, width, member, expected) => {
  fakeMedia({ width })
  const { unmount } = await draw(member)
  await expect.poll(names).toEqual([...expected, 'Persist your data on refresh', 'Purge your persisted data'])
  unmount()
  // Within the native shell the two cache buttons go and the others stay, so the same member is
  // drawn a second time.
  window.nativeShell = {}
  await draw(member)
  await expect.poll(names).toEqual(expected)
})

test('a refused switch of AppSync says so and can be tried again; a successful one reloads', async () => {
  // A real reload would take the test's own page away. The spy works through the namespace that
  // the module is imported as.
  const reloadApp = vi.spyOn(reload, 'reloadApp').mockReturnValue()
  const { tenant, sent } = await draw({ username: 'AppSupport' })
  const button = await screen.findByRole('button', { name: 'Turn on AppSync' })
  const switches = () => sent.filter((operation) => 'TurnOnAppSync' in operation).length
  const saving = () => screen.queryAllByText('Updating GraphQL settings').length

  // The delay keeps the first switch under way during the second click, which must then send
  // nothing: one operation for a double click.
  tenant.reply('TurnOnAppSync', { error: 'No AppSync today', delay: 1000 })
  await userEvent.dblClick(button)
  await expect.poll(saving).toBe(1)
  await screen.findByText('No AppSync today')
  await expect.poll(saving).toBe(0)
  expect([switches(), reloadApp.mock.calls.length]).toEqual([1, 0])

  tenant.reply('TurnOnAppSync', {})
  await userEvent.click(button)
  await expect.poll(() => reloadApp.mock.calls.length).toBe(1)
  expect(tenant.data.appSettings.graphql_settings?.useAppSync).toBe(true)
})

test('a developer keeps the cache as it is now, and throws it away', async () => {
  const cache = new InMemoryCache()
  // Written before the button is pressed, and nothing changes afterwards. It reaches the storage
  // only because switching on also writes at once.
  cache.writeQuery({ query: gql`{ message }`, data: { message: 'between us' } })
  await draw({}, await createPersistor(cache))
  const stored = () => localStorage.getItem('apollo-cache-persist')
  // With `pressed: false` the button is found only if keeping is off at the start.
  await userEvent.click(screen.getByRole('button', { name: /^Persist/, pressed: false }))
  await expect.poll(stored).toContain('between us')
  expect([screen.queryAllByRole('button', { pressed: true }).length, localStorage.getItem('persist')]).toEqual([
    1,
    'true',
  ])
  await userEvent.click(screen.getByRole('button', { name: /^Purge/ }))
  await expect.poll(stored).toBeNull()
})
