import { act, fireEvent, screen, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { StrictMode } from 'react'
import { createPlugin } from 'tenant/src/data/plugins'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { useAllPlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import type { MenuLinkOptions } from './MenuLinkOptions'
import { MenuLinkSettings } from './MenuLinkSettings'

const routeCaption = /^Route/
const showMore = () => userEvent.click(screen.getByRole('switch', { name: 'Show more' }))

/** A tenant whose links have these options. */
function tenantWith(...links: MenuLinkOptions[]) {
  const tenant = createTenant()
  tenant.data.plugins = links.map((link, index) => createPlugin(index + 1, 'MenuLink', link, `Link ${index + 1}`))
  return tenant
}

const start = { url: 'https://page.example' }

/** Shows the settings of the first link, or those of a new one once the list is there. */
function Settings({ isNew }: { isNew: boolean }) {
  const [link] = useAllPlugins().data.menuLinkPlugins
  if (!link) return null
  if (isNew) return <MenuLinkSettings mode="create" type="MenuLink" options={start} />
  return <MenuLinkSettings {...link} type={null} pluginId={link.id} />
}
async function open(tenant: ReturnType<typeof createTenant>, isNew = false) {
  const { unmount, client } = renderWithTenant(
    <StrictMode>
      <Settings isNew={isNew} />
    </StrictMode>,
    { tenant },
  )
  const label = await screen.findByLabelText('Custom label')
  await expect.poll(() => label.closest('[inert]')).toBeNull()
  return { label, unmount, client }
}

test('a new link gets a route of its own, made of a label that comes only with the save', async () => {
  const tenant = tenantWith({ routeAlias: '/created/' }, { routeAlias: '/created/tide_table' })
  const { label } = await open(tenant, true)
  const create = screen.getByText('Create plugin')
  fireEvent.change(label, { target: { value: 'Παλίρροια' } })
  fireEvent.click(create)
  await screen.findByText('Plugin successfully created')
  expect(tenant.data.plugins[2]).toMatchObject({ label: 'Παλίρροια', options: { routeAlias: '/created/2' } })
})

test('a new link to an outside page needs its address, a stored one doesn’t', async () => {
  const tenant = tenantWith({ routeAlias: '/tides' })
  const { unmount } = await open(tenant, true)
  await showMore()
  fireEvent.change(screen.getByLabelText('Link URL'), { target: { value: 'www.page.example' } })
  await screen.findByText('This opens a page of this client')
  fireEvent.change(screen.getByLabelText('Link URL'), { target: { value: 'https://' } })
  expect(screen.queryByText('This opens a page of this client')).toBeNull()
  await showMore()
  fireEvent.click(screen.getByText('Create plugin'))
  await screen.findByText('Please enter the address that this link opens.')
  expect(document.activeElement).toBe(screen.getByLabelText('Link URL'))
  await userEvent.keyboard('page.example')
  expect(screen.queryByText('Please enter the address that this link opens.')).toBeNull()
  fireEvent.click(screen.getByText('Create plugin'))
  await screen.findByText('Plugin successfully created')
  expect(tenant.data.plugins[1]!.options).toMatchObject({ url: 'https://page.example' })
  unmount()

  const stored = await open(tenant)
  fireEvent.change(stored.label, { target: { value: 'Tides' } })
  fireEvent.click(await screen.findByText('Save'))
  await screen.findByText('Plugin successfully updated')
})

test('a new link gets another route when a colleague’s link has got its own meanwhile', async () => {
  const tenant = tenantWith({ routeAlias: '/tides' })
  const { label, client } = await open(tenant, true)
  await showMore()
  fireEvent.change(label, { target: { value: 'Weather' } })
  const route = screen.getByLabelText<HTMLInputElement>(routeCaption)
  await expect.poll(() => route.value).toBe('/created/weather')
  tenant.data.plugins.push(createPlugin(2, 'MenuLink', { routeAlias: '/created/weather' }))
  await act(() => client.refetchQueries({ include: ['GetAllPlugins'] }))
  fireEvent.click(screen.getByText('Create plugin'))
  await screen.findByText('Plugin successfully created')
  expect(tenant.data.plugins[2]!.options).toEqual({ ...start, routeAlias: '/created/weather_2' })
})

test('a route that was made from a label stays when that changes', async () => {
  const tenant = tenantWith({ url: 'https://page.example' }, {})
  const { label } = await open(tenant)
  await showMore()
  const route = screen.getByLabelText<HTMLInputElement>(routeCaption)
  expect(route.value).toBe('/created/link_1')
  fireEvent.change(label, { target: { value: 'Tides' } })
  fireEvent.click(screen.getByText('Save'))
  await screen.findByText('Plugin successfully updated')
  expect(tenant.data.plugins[0]).toMatchObject({ label: 'Tides', options: { routeAlias: '/created/link_1' } })
})

test('a typed route may be neither a screen nor another link’s, and a refused one stops no save', async () => {
  const tenant = tenantWith({ routeAlias: 'tides' }, { routeAlias: 'portal' })
  await open(tenant)
  await showMore()
  const route = screen.getByLabelText<HTMLInputElement>(routeCaption)
  const type = (value: string) => {
    fireEvent.change(route, { target: { value } })
    fireEvent.blur(route)
  }
  type('rooms/12')
  await screen.findByText('This is a reserved system route!')
  type('tides')
  expect(screen.queryByRole('alert')).toBeNull()
  expect(screen.queryByText('Save')).toBeNull()
  type('weather')
  type('/portal')
  await screen.findByText(/already used by a different plugin/)
  fireEvent.click(screen.getByText('Save'))
  await screen.findByText('Plugin successfully updated')
  expect(tenant.data.plugins[0]!.options).toEqual({ routeAlias: '/weather' })
})

test('parameters are added and removed, and the others keep their order', async () => {
  const params = ['a', 'b', 'c'].map((name) => ({ name, value: 'id' }))
  const tenant = tenantWith({ routeAlias: '/tides', params })
  await open(tenant)
  await showMore()
  expect(screen.queryByText('Submit with POST')).toBeNull()
  const names = () => screen.getAllByLabelText<HTMLInputElement>('Param name').map(({ value }) => value)
  await userEvent.click(screen.getAllByRole('button', { name: 'Delete param' })[1]!)
  await userEvent.click(screen.getByRole('button', { name: 'Add param' }))
  await userEvent.keyboard('mail')
  expect(names()).toEqual(['a', 'c', 'mail'])
})

test('who writes a parameter goes on in its row when a colleague’s comes, and both are stored', async () => {
  const [own, theirs] = ['a', 'b'].map((name) => ({ name, value: 'email' }))
  const tenant = tenantWith({ routeAlias: '/tides', params: [own!] })
  const { client } = await open(tenant)
  await showMore()
  await userEvent.click(screen.getByRole('button', { name: 'Add param' }))
  await userEvent.keyboard('ma')
  tenant.data.plugins[0]!.options = { routeAlias: '/tides', params: [own, theirs] }
  await act(() => client.refetchQueries({ include: ['GetAllPlugins'] }))
  await expect.poll(() => screen.queryByDisplayValue('b')).not.toBeNull()
  await userEvent.keyboard('il')
  await userEvent.type(screen.getByDisplayValue('a'), '!')
  fireEvent.click(screen.getByText('Save'))
  await screen.findByText('Plugin successfully updated')
  expect(tenant.data.plugins[0]!.options).toMatchObject({
    params: [{ ...own, name: 'a!' }, theirs, { name: 'mail', value: '' }],
  })
})

test('a link with settings of the support is changed by nobody else', async () => {
  const tenant = tenantWith({ routeAlias: '/tides', isSSOLink: true })
  const { unmount } = await open(tenant)
  expect(screen.getByRole('switch', { name: 'Show more' })).toHaveProperty('disabled', true)
  await screen.findByText(/only be changed by support/)
  unmount()

  tenant.data.members[0]!.alias = 'AppSupport'
  await open(tenant)
  await showMore()
  const device = within(screen.getByRole('group', { name: 'Device settings' }))
  await userEvent.click(device.getByRole('checkbox', { name: /^Allow on mobile/ }))
  expect(device.queryByRole('checkbox', { name: /^Different link/ })).toBeNull()
  await userEvent.click(screen.getByRole('checkbox', { name: 'Submit with POST' }))
  fireEvent.click(screen.getByText('Save'))
  await screen.findByText('Plugin successfully updated')
  expect(tenant.data.plugins[0]!.options).toEqual({
    routeAlias: '/tides',
    isSSOLink: true,
    desktopOnly: true,
    submitType: 'POST',
  })
})
