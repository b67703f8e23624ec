import { ApolloProvider } from '@apollo/client/react'
import { waitFor } from '@testing-library/react'
import { setCookie } from 'kits/session-native/keyStore'
import { listen } from 'tenant/src/listen'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { MAX_WAIT } from '~/graphql/client/askAhead'
import { getClient } from '~/graphql/client/getClient'
import { RETURN_TAKES } from '~/graphql/client/websocket/transports'
import { Navigator } from '~/navigation/Navigator'
import { AuthenticatedWrapper } from './AuthenticatedWrapper'
import { askFirst } from './askFirst'
import { RootContextProvider } from './RootContext'

test('what is asked before home is drawn is not asked again', async () => {
  const { setTimeout } = window
  // No answer gets old, however slow the machine. News that a test before this one has lost aren't made up for.
  const held = [MAX_WAIT, RETURN_TAKES]
  vi.stubGlobal('setTimeout', (run: () => void, ms = 0) => setTimeout(run, held.includes(ms) ? 60_000 : ms))
  const { tenant, stop } = await listen('dist')
  for (const [name, value] of Object.entries(tenant.sessions.open(1))) setCookie(name, value)
  const { client } = await getClient({ appSettings: tenant.data.appSettings })
  const start = { pathname: '/', search: '', hash: '', state: null, key: '' }
  askFirst(client, start)
  const asked = () => tenant.requests.map(({ name }) => name).filter((name) => name.startsWith('Get'))
  await waitFor(() => expect(asked()).toHaveLength(7))
  const first = asked()

  renderWithTenant(
    <ApolloProvider client={client}>
      <RootContextProvider>
        <AuthenticatedWrapper>
          <Navigator />
        </AuthenticatedWrapper>
      </RootContextProvider>
    </ApolloProvider>,
    { tenant },
  )
  await waitFor(() => expect(document.querySelectorAll('[data-rows] > *').length).toBeGreaterThan(0))
  expect(asked().filter((name) => first.includes(name))).toEqual(first)
  await getClient({ appSettings: { vapp_id: 1, app_name: '' } }) // closes the websocket
  await stop()
})
