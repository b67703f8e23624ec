/*
 * Mounts small readers of the member's record and of the plugin list against a test tenant, and
 * checks what they cost together. The first test counts the client's active queries while readers
 * come and go; the other two count `GetPlugins` requests around failures. Expected texts are those
 * of the whole container, so they cover all readers at once.
 */
import { useApolloClient } from '@apollo/client/react'
import { act, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createPlugin } from 'tenant/src/data/plugins'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { PluginType, usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { useUser } from '~/graphql/hooks/user/query/useUser'

/**
 * Set at each rendering of `Name`, so watches can still be counted when no reader is left.
 */
let client: ReturnType<typeof useApolloClient>

function Name() {
  client = useApolloClient()
  return <p>{useUser().data?.displayName}</p>
}

test('the member’s record is watched once for all who show it, as long as somebody does', async () => {
  const tenant = createTenant()
  const names = (...ids: number[]) => ids.map((id) => <Name key={id} />)
  const watches = () => client.getObservableQueries('active').size
  const { container, rerender } = renderWithTenant(names(1, 2, 3), { tenant })
  const me = tenant.data.members[0]!
  await waitFor(() => expect(container.textContent).toBe(me.displayName.repeat(3)))
  expect(watches()).toBe(1)

  rerender(names(4))
  // Checked without waiting: a leaving reader ends the watch only in a `setTimeout`, so reader 4
  // still joins it, data and all.
  expect(container.textContent).toBe(me.displayName)
  rerender([])
  await waitFor(() => expect(watches()).toBe(0))

  rerender(names(5, 6))
  me.displayName = 'Renamed'
  await act(() => client.refetchQueries({ include: 'active' }))
  await waitFor(() => expect(container.textContent).toBe('RenamedRenamed'))
  expect(watches()).toBe(1)
})

function Plugins({ name }: { name: string }) {
  const { loading, error, data, refetch } = usePlugins({ type: PluginType.HomeBlurb })
  const state = loading ? 'loads' : error ? 'failed' : data.length
  // The trailing space parts the readers in the joined text, as in "a 1 b 1 ".
  return <button type="button" onClick={() => void refetch().catch(() => {})}>{`${name} ${state} `}</button>
}

/** Draws readers, at first one that is called "a". */
function drawPlugins({ isFailing = false } = {}) {
  const tenant = createTenant()
  tenant.data.plugins = [createPlugin(1, 'HomeBlurb', {})]
  if (isFailing) tenant.reply('GetPlugins', { error: 'Not now', times: 1 })
  const elements = (names: string[]) => names.map((name) => <Plugins key={name} name={name} />)
  const { container, rerender, client, sent } = renderWithTenant(elements(['a']), { tenant })
  return {
    tenant,
    client,
    draw: (...names: string[]) => rerender(elements(names)),
    shows: (text: string) => waitFor(() => expect(container.textContent).toBe(text)),
    asked: () => sent.filter((each) => 'GetPlugins' in each).length,
  }
}

test('who comes after a failure waits for an answer of their own, which all get', async () => {
  const { tenant, draw, shows, asked } = drawPlugins({ isFailing: true })
  await shows('a failed ')
  const answer = tenant.hold('GetPlugins')
  // `b` finds the watch failed and starts another, which `c` joins; `a` keeps its own and gets the
  // answer through the cache.
  draw('a', 'b', 'c')
  await shows('a failed b loads c loads ')
  answer()
  await shows('a 1 b 1 c 1 ')
  // One failed request of `a`, and one that `b` and `c` share.
  expect(asked()).toBe(2)
})

test('what is held outlasts a failure, and nobody who comes later asks for it again', async () => {
  const { tenant, client, draw, shows, asked } = drawPlugins()
  await shows('a 1 ')
  tenant.reply('GetPlugins', { error: 'Not now', times: 2 })
  await userEvent.click(screen.getByText(/^a/))
  await act(() => client.refetchQueries({ include: 'active' }).catch(() => {}))
  // The first answer, then two failures: the click and the refetch.
  expect(asked()).toBe(3)
  // With data held, the watch doesn't count as failed, so `b` joins it.
  draw('a', 'b')
  await shows('a 1 b 1 ')
  expect(asked()).toBe(3)
})
