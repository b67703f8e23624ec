import { act, screen } from '@testing-library/react'
import { createPlugin } from 'tenant/src/data/plugins'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { GET_PLUGINS } from '~/graphql/gql/src/plugins/query/getPlugins'
import { HomeFeedApps } from './HomeFeedApps'

test('the apps follow what administrators switch on and change, and stay where they can’t be read anew', async () => {
  const tenant = createTenant()
  const plugin = createPlugin(1, 'HomeFeedApps', [{ t: 'room', id: 1 }])
  tenant.data.plugins = []
  const { client, container, sent } = renderWithTenant(<HomeFeedApps />, { tenant })
  const change = async (...plugins: (typeof plugin)[]) => {
    tenant.data.plugins = plugins
    await act(() => client.refetchQueries({ include: [GET_PLUGINS] }))
  }
  const names = () => screen.queryAllByRole('link').map(({ textContent }) => textContent)
  await expect.poll(() => client.readQuery({ query: GET_PLUGINS })).not.toBeNull()
  expect(container.textContent).toBe('')

  await change(plugin)
  await expect.poll(names).toEqual(['Harbour news'])
  await change(createPlugin(1, 'HomeFeedApps', [{ t: 'link', id: 'tasks' }]))
  await expect.poll(names).toEqual(['My tasks'])
  tenant.reply('GetPersonalHomefeedApps', { error: 'Not now', times: 1 })
  const reads = sent.length
  await change(plugin)
  await expect.poll(() => sent.slice(reads).some((each) => 'GetPersonalHomefeedApps' in each)).toBe(true)
  await act(() => new Promise((done) => setTimeout(done, 50)))
  expect(names()).toEqual(['My tasks'])
  await change()
  await expect.poll(names).toEqual([])
})

test('apps that come late find as much room as they took the last time', async () => {
  const tenant = createTenant()
  const plugin = createPlugin(1, 'HomeFeedApps', [{ t: 'link', id: 'tasks', adminLocked: false }])
  tenant.data.plugins = [plugin]
  const [member] = tenant.data.members
  const countRooms = () => screen.queryAllByLabelText('Loading...').length
  const answer = tenant.hold('GetPersonalHomefeedApps')
  const { unmount } = renderWithTenant(<HomeFeedApps />, { tenant })
  await expect.poll(countRooms).toBe(1)
  plugin.arranged = { [member!.id]: ['tasks', 'of-others', 'l1', 'calendar'] }
  answer()
  await expect.poll(() => screen.queryAllByRole('link').length).toBe(3)
  unmount()

  const menu = tenant.hold('GetMyMenu')
  const { unmount: leave } = renderWithTenant(<HomeFeedApps />, { tenant })
  await expect.poll(countRooms).toBe(3)
  leave()
  menu()

  tenant.data.plugins = [] // by now an administrator has switched them off
  tenant.hold('GetPersonalHomefeedApps')
  renderWithTenant(<HomeFeedApps />, { tenant })
  await expect.poll(countRooms).toBe(0)
})
