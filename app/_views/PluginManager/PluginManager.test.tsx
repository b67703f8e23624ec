import { fireEvent, screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { setCookie } from 'kits/session-native/keyStore'
import { setMainDomain } from 'kits/session-native/mainDomain'
import { createPlugin } from 'tenant/src/data/plugins'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import PluginManager from '.'

const names = () =>
  screen.queryAllByRole('group', { hidden: true }).flatMap((group) => group.getAttribute('aria-label') ?? [])
const card = (name: string) => within(screen.getByRole('group', { name }))
const press = (name: string | RegExp) => userEvent.click(screen.getByRole('button', { name }))

/** The manager of a tenant with these plugins, their ids from 1; those with options are menu links. */
function open(plugins: object[], start = '/plugin-manager') {
  const tenant = createTenant()
  tenant.data.plugins = plugins.map((plugin, index) => {
    const type = 'options' in plugin ? 'MenuLink' : 'SalesBoost'
    return { ...createPlugin(index + 1, type, {}), ...plugin }
  })
  return { ...renderWithTenant(<PluginManager />, { tenant, start, userId: 3 }), plugins: tenant.data.plugins }
}

test('menu links are found by their title, all others by their type', async () => {
  open([
    { options: { title: 'Tides' }, label: 'A' },
    { options: {}, label: 'B' },
    { options: null, label: 'without a card' },
    { type: 'HomeBlurb', label: 'tides' },
    { type: 'SearchBlurb', label: 'C' },
    { type: 'HomeBlurb', isLegacy: true, label: 'of old' },
    { type: 'HomeBlurb', deleted: true, label: 'gone' },
  ])
  await screen.findByText('A')
  expect(names()).toEqual(['A', 'B'])
  const search = () => screen.getByRole('textbox', { name: 'Search' })
  await userEvent.type(search(), 'tiDe')
  expect(names()).toEqual(['A'])
  await userEvent.type(search(), 's!')
  await screen.findByText('No plugins found...')
  await userEvent.click(screen.getByRole('tab', { name: 'Plugins' }))
  expect(names()).toEqual(['tides', 'C'])
  await userEvent.type(search(), 'searchblurb')
  expect(names()).toEqual(['C'])
})

test('a list that could not be read can be tried again, and follows what colleagues change', async () => {
  const tenant = createTenant()
  tenant.data.plugins = [createPlugin(1, 'SalesBoost', {}, 'A')]
  tenant.reply('GetAllPlugins', { error: 'The sea is rough', times: 1 })
  renderWithTenant(<PluginManager />, { tenant, start: '/plugin-manager/custom', userId: 3 })
  await screen.findByText('The sea is rough')
  await press('Try again')
  await screen.findByRole('group', { name: 'A' })

  const added = createPlugin(2, 'SalesBoost', {}, 'B')
  tenant.data.plugins.push(added)
  tenant.events.publish('pluginUpdated', { ...added, appId: tenant.data.appSettings.vapp_id })
  await screen.findByRole('group', { name: 'B' })
})

test('what is being edited stays, whatever is searched and though a colleague deletes it', async () => {
  const { tenant, plugins } = open([{ label: 'A' }, { label: 'B' }, { label: 'C' }], '/plugin-manager/custom?q=sales')
  await screen.findByRole('group', { name: 'A' })
  await press('Edit: B')
  const label = await card('B').findByLabelText('Custom label')
  await expect.poll(() => label.closest('[inert]')).toBeNull()
  fireEvent.change(label, { target: { value: 'half an hour of work' } })
  await userEvent.type(screen.getByRole('textbox', { name: 'Search' }), '!')
  expect(names()).toEqual(['B'])
  await userEvent.type(screen.getByRole('textbox', { name: 'Search' }), '{Backspace}')

  Object.assign(plugins[1]!, { deleted: true })
  plugins.push(createPlugin(4, 'SalesBoost', {}, 'D'))
  tenant.events.publish('pluginUpdated', { id: 2, appId: tenant.data.appSettings.vapp_id })
  await screen.findByRole('group', { name: 'D' })
  expect(names()).toEqual(['A', 'B', 'C', 'D'])
  expect(label).toHaveProperty('value', 'half an hour of work')
  expect(label.isConnected).toBe(true)
  await userEvent.click(card('B').getByText('Cancel'))
  expect(names()).toEqual(['A', 'C', 'D'])
})

test('who makes a plugin is led to its card, whatever is searched', async () => {
  open(
    Array.from({ length: 40 }, (_, index) => ({ label: `${index}` })),
    '/plugin-manager/custom?q=sales',
  )
  await screen.findByRole('group', { name: '39' })
  await press('New plugin')
  await userEvent.click(await screen.findByRole('combobox', { name: 'Type of plugin' }))
  await userEvent.click(await screen.findByRole('option', { name: 'HomeScreen' }))
  await userEvent.type(await screen.findByRole('textbox', { name: 'Custom label' }), 'Tides')
  await press('Create plugin')
  await expect.poll(() => document.activeElement).toBe(await screen.findByRole('group', { name: 'Tides' }))
  expect(names()).toHaveLength(41)
  await userEvent.type(screen.getByRole('textbox', { name: 'Search' }), 'b')
  expect(names()).toHaveLength(40)
})

test('a refusal leaves a plugin switched and listed as it is, and says why', async () => {
  const { tenant, plugins } = open([{ label: 'A' }], '/plugin-manager/custom')
  const active = await screen.findByRole('switch', { name: 'Active' })
  tenant.reply('SetPluginInactive', { error: 'The sea is rough', times: 1 })
  await userEvent.click(active)
  await screen.findByText('The sea is rough')
  await expect.poll(() => active).toHaveProperty('checked', true)
  await userEvent.click(active)
  await expect.poll(() => plugins[0]!.active).toBe(false)
  expect(active).toHaveProperty('checked', false)
  await expect.poll(() => screen.queryByText('The sea is rough')).toBeNull()

  tenant.reply('DeletePlugin', { error: 'The tide is out', times: 1 })
  await press('Delete: A')
  await userEvent.click(await screen.findByRole('button', { name: 'Delete' }))
  await screen.findByText('The tide is out')
  const release = tenant.hold('DeletePlugin')
  await press('Delete')
  expect(names()).toEqual(['A'])
  release()
  await screen.findByText('No plugins found...')
  await expect.poll(() => screen.queryByRole('dialog')).toBeNull()
})

test('a link shows its address without the keys, which go along when it is followed', async () => {
  await setMainDomain('https://tenant.example')
  setCookie('shared_key', 'shared')
  setCookie('session_key', 'session')
  const keys = { sendSession: true, includeSessionKey: true }
  open([
    { options: { url: 'https://page.example/a?x=1', ...keys }, label: 'A' },
    { options: { url: 'https://tenant.example/sign-on', isSSOLink: true, ...keys }, label: 'B' },
    { options: { url: 'javascript:alert(1)' }, label: 'C' },
    { options: { url: 'https://page.example/before', isExternalLink: false }, label: 'D' },
  ])
  const opened = vi.spyOn(window, 'open').mockReturnValue(null) // as a browser that holds new windows back
  await userEvent.click(await screen.findByText('https://page.example/a?x=1'))
  const address = 'https://page.example/a?session_key=session&shared_key=shared&x=1'
  expect(opened.mock.calls).toEqual([[address, '_blank', 'noopener']])

  const answer = vi.spyOn(globalThis, 'fetch').mockResolvedValueOnce(new Response('', { status: 403 }))
  const signOn = screen.getByText('https://tenant.example/sign-on')
  await userEvent.click(signOn)
  await screen.findByText("You don't have access to this link")
  answer.mockImplementation(async () => Response.json({ url: 'https://page.example' }))
  await userEvent.click(signOn)
  await screen.findByText(/held the new window back/)
  await waitFor(() => expect(screen.queryByText("You don't have access to this link")).toBeNull())

  expect(document.documentElement.outerHTML).not.toMatch(/_key|=session|=shared/)
  expect(card('C').queryByText(/alert/)).toBeNull()
  expect(card('D').queryByText(/before/)).toBeNull()
})
