import { useApolloClient } from '@apollo/client/react'
import { act, waitFor } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { useUser } from '~/graphql/hooks/user/query/useUser'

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
  expect(container.textContent).toBe(me.displayName)
  rerender([])
  await waitFor(() => expect(watches()).toBe(0))

  rerender(names(5, 6))
  me.displayName = 'Renamed'
  await act(() => client.refetchQueries({ include: 'active' }))
  await waitFor(() => expect(container.textContent).toBe('RenamedRenamed'))
  expect(watches()).toBe(1)
})
