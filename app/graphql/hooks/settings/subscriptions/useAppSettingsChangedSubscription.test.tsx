/*
 * Checks how the hook reacts to three signals: an event without content, a real change and a
 * restored connection. A `Subject` stands in for the server's stream, and spies for the cache
 * storage and the `refetch` from the settings context. Fake timers make the delay between emptying
 * the storage and loading again visible.
 */
import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client'
import { ApolloProvider } from '@apollo/client/react'
import { act, renderHook } from '@testing-library/react'
import { SettingsContext } from 'kits/settings-theme/settings/SettingsContext'
import { defaultTheme } from 'kits/settings-theme/themeIndex'
import { Subject } from 'rxjs'
import { expect, test, vi } from 'vitest'
import { announceReturn } from '~/graphql/client/websocket/transports'
import { useAppSettingsChangedSubscription } from './useAppSettingsChangedSubscription'

test('a change empties the cache storage and loads the settings again; an empty event does neither, a gap only loads', async () => {
  vi.useFakeTimers()
  const cacheStorage = { keys: async () => ['pages', 'pictures'], delete: vi.fn(async () => true) }
  vi.stubGlobal('caches', cacheStorage)
  const refetch = vi.fn(async () => {})
  // Each operation of this client gets the same stream, so whatever is pushed into `events`
  // reaches the hook's subscription.
  const events = new Subject<ApolloLink.Result>()
  const client = new ApolloClient({ cache: new InMemoryCache(), link: new ApolloLink(() => events) })
  const settings = { app: { vapp_id: 12, app_name: 'Crew' }, theme: defaultTheme, isAuthenticatedVersion: true }
  const preview = { isPreview: false, revertToggle: 0, exitToggle: 0 } as const
  const context = {
    settings,
    storedTheme: defaultTheme,
    refetch,
    ...preview,
    setPreviewSettings() {},
    revertPreview() {},
    exitPreview() {},
  }
  renderHook(useAppSettingsChangedSubscription, {
    wrapper: ({ children }) => (
      <ApolloProvider client={client}>
        <SettingsContext value={context}>{children}</SettingsContext>
      </ApolloProvider>
    ),
  })
  const tell = (appSettingsChanged: object | null) =>
    act(async () => {
      events.next({ data: { appSettingsChanged } })
      // One millisecond short of the hook's delay of 100, so that the next assertions see the
      // moment just before `refetch`.
      await vi.advanceTimersByTimeAsync(99)
    })

  await tell(null)
  await vi.advanceTimersByTimeAsync(1000)
  expect(cacheStorage.delete).not.toHaveBeenCalled()
  expect(refetch).not.toHaveBeenCalled()

  // After 99 ms both caches are deleted but nothing is loaded; the one millisecond that follows
  // makes it 100 and triggers the single `refetch`.
  await tell({ __typename: 'AppSettingsChanged', appId: 12 })
  expect(cacheStorage.delete.mock.calls).toEqual([['pages'], ['pictures']])
  expect(refetch).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(1)
  expect(refetch).toHaveBeenCalledOnce()

  // The reconnect brings no event, yet the count goes from one to two.
  announceReturn()
  await vi.advanceTimersByTimeAsync(1000)
  expect(refetch).toHaveBeenCalledTimes(2)
})
