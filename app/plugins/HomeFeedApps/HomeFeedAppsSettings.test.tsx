import { fireEvent, screen } from '@testing-library/react'
import { createPlugin } from 'tenant/src/data/plugins'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { useAllPlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { HomeFeedAppsSettings } from './HomeFeedAppsSettings'

function Card() {
  const [plugin] = useAllPlugins().data.redesignPlugins
  return plugin ? <HomeFeedAppsSettings {...plugin} pluginId={plugin.id} /> : null
}
const press = async (name: string) => fireEvent.click(await screen.findByRole('button', { name }))
const save = async () => {
  fireEvent.click(await screen.findByText('Save'))
  await expect.poll(() => screen.queryByText('Save')).toBeNull()
}

test('what is known of an app stays with it, and an app is locked for members until that is taken off', async () => {
  const tenant = createTenant()
  const hidden = { t: 'link', id: 'of-others', adminLocked: false }
  const room = { t: 'room', id: 1, adminLocked: false }
  const plugin = createPlugin(1, 'HomeFeedApps', [room, hidden, { t: 'link', id: 'tasks' }])
  tenant.data.plugins = [plugin]
  renderWithTenant(<Card />, { tenant })
  await press('Members can’t remove it: My tasks')
  await press('Remove: Harbour news')
  await save()
  expect(plugin.options).toEqual([hidden, { t: 'link', id: 'tasks', adminLocked: false }])

  const picker = await screen.findByRole('combobox', { name: /Add apps/ })
  fireEvent.change(picker, { target: { value: 'Harbour n' } })
  fireEvent.click(await screen.findByRole('option', { name: 'Harbour news' }))
  await press('Members can’t remove it: My tasks')
  await save()
  expect(plugin.options).toEqual([
    hidden,
    { t: 'link', id: 'tasks', adminLocked: true },
    { t: 'link', id: 'l1', locked: false },
  ])
})

test('apps that two administrators add or sort at once all stay, in the order of whoever has sorted them', async () => {
  const tenant = createTenant()
  const [tasks, calendar, room] = ['tasks', 'calendar', 'l1'].map((id) => ({ t: 'link', id }))
  const plugin = createPlugin(1, 'HomeFeedApps', [tasks, calendar])
  tenant.data.plugins = [plugin]
  renderWithTenant(<Card />, { tenant })
  const picker = await screen.findByRole('combobox', { name: /Add apps/ })
  fireEvent.change(picker, { target: { value: 'Harbour n' } })
  fireEvent.click(await screen.findByRole('option', { name: 'Harbour news' }))
  const theirs = { t: 'link', id: 'search', adminLocked: false }
  plugin.options = [calendar, theirs, tasks]
  await save()
  expect(plugin.options).toEqual([calendar, { ...room, locked: false }, theirs, tasks])
})

test('a list that was stored as an empty record is an empty list', async () => {
  const tenant = createTenant()
  const plugin = createPlugin(1, 'HomeFeedApps', {})
  tenant.data.plugins = [plugin]
  renderWithTenant(<Card />, { tenant })
  await screen.findByRole('combobox', { name: /Add apps/ })
  await save()
  expect(plugin.options).toEqual([])
})
