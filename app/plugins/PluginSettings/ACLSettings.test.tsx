import { act, fireEvent, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createPlugin } from 'tenant/src/data/plugins'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { useAllPlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { DefaultPluginSettings } from './DefaultPluginSettings'

const ben = { type: 'user', id: 2 }
const chiara = { type: 'user', id: 3 }
const bridge = { type: 'group', id: 2 }
const galley = { type: 'group', id: 3 }
const room = { type: 'room', id: 5 }

function Card() {
  const [plugin] = useAllPlugins().data.redesignPlugins
  return plugin ? <DefaultPluginSettings {...plugin} type={null} pluginId={plugin.id} /> : null
}

async function openAudience(includeUserGroupIds: object[]) {
  const tenant = createTenant()
  const acl = { security: 'custom', includeUserGroupIds, excludeUserGroupIds: [room] }
  const plugin = Object.assign(createPlugin(1, 'SalesBoost'), { acl })
  tenant.data.plugins = [plugin]
  const rendered = renderWithTenant(<Card />, { tenant })
  const toggle = await screen.findByLabelText('Show security settings')
  await expect.poll(() => toggle.closest('[inert]')).toBeNull()
  fireEvent.click(toggle)
  const field = await screen.findByRole('combobox', { name: 'Turn this plugin on for' })
  const choose = async (text: string) => {
    fireEvent.focus(field)
    fireEvent.change(field, { target: { value: text } })
    fireEvent.click(await screen.findByRole('option', { name: text }))
  }
  const remove = (index: number) => fireEvent.click(screen.getAllByRole('button', { name: 'Remove' })[index]!)
  return { ...rendered, plugin, choose, remove, shown: () => field.getAttribute('aria-description') }
}

test('an audience keeps the changes of colleagues, and one that is put back needs no save', async () => {
  const { plugin, client, shown, choose, remove, sent } = await openAudience([ben, room])
  expect(shown()).toBe('Ben Okafor')
  Object.assign(plugin, { acl: { ...plugin.acl, includeUserGroupIds: [ben, room, bridge] } })
  await act(async () => void (await client.refetchObservableQueries()))
  await expect.poll(shown).toBe('Ben Okafor, Bridge')

  remove(0)
  await screen.findByText('Save')
  await choose('Ben Okafor')
  await expect.poll(() => screen.queryByText('Save')).toBeNull()

  remove(1)
  await choose('Galley')
  Object.assign(plugin, { acl: { ...plugin.acl, excludeUserGroupIds: [room, chiara] } })
  await userEvent.click(screen.getByText('Save')) // which takes the focus out of the picker
  await screen.findByText('Plugin successfully updated')
  const acl = { security: 'custom', includeUserGroupIds: [ben, room, galley], excludeUserGroupIds: [room, chiara] }
  expect(sent.at(-1)).toMatchObject({ UpdatePlugin: { input: { acl } } })
  expect(plugin.acl).toEqual(acl)
})

test('another choice than the custom one hides the lists, and the way back to it begins anew', async () => {
  await openAudience([ben])
  const chooseSecurity = async (name: string) => {
    fireEvent.mouseDown(screen.getByRole('combobox', { name: /Who can see/ }))
    fireEvent.click(await screen.findByRole('option', { name }))
  }
  await chooseSecurity('Only internal')
  expect(screen.queryByLabelText('Turn this plugin on for')).toBeNull()
  await chooseSecurity('Custom user and group mapping')
  const field = await screen.findByRole('combobox', { name: 'Turn this plugin on for' })
  expect(field.getAttribute('aria-description')).toBeNull()
})
