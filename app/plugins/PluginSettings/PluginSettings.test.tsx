import { fireEvent, screen } from '@testing-library/react'
import { useHeldBack } from 'kits/react-tools/HeldBack'
import { useRef } from 'react'
import { createPlugin } from 'tenant/src/data/plugins'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { useAllPlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { usePluginSettings } from './PluginSettingsContext'
import type { SettingsProperties } from './SettingsProperties'
import { withUpdatePluginSettingsWrapper } from './withUpdatePluginSettingsWrapper'

function Editor() {
  const { options, setOption } = usePluginSettings()!
  return (
    <>
      <output>{JSON.stringify(options)}</output>
      <button type="button" onClick={() => setOption({ name: 'view', value: 'week' })}>
        Week
      </button>
    </>
  )
}
const Settings = withUpdatePluginSettingsWrapper(Editor, (options) => ({ place: 'room', ...options }))

/** The settings of the only plugin, as a card of the manager shows them. */
function Card({ editor: Form = Settings, ...properties }: SettingsProperties & { editor?: typeof Settings }) {
  const [plugin] = useAllPlugins().data.redesignPlugins
  return plugin ? <Form {...plugin} type={null} pluginId={plugin.id} {...properties} /> : null
}

test('a save keeps what a colleague has changed, and a refused one loses nothing', async () => {
  const tenant = createTenant()
  const plugin = createPlugin(1, 'CalendarDefaultView', { view: 'day', place: 'all' }, 'Calendar')
  tenant.data.plugins = [plugin]
  const onCancel = vi.fn()
  const { sent } = renderWithTenant(<Card onCancel={onCancel} />, { tenant })
  const label = await screen.findByLabelText('Custom label')
  expect(screen.queryByText('Save')).toBeNull()
  await expect.poll(() => label.closest('[inert]')).toBeNull()

  fireEvent.click(screen.getByText('Week'))
  fireEvent.change(label, { target: { value: 'Tides' } })
  Object.assign(plugin, { options: { view: 'day', place: 'main' } })
  tenant.reply('UpdatePlugin', { error: 'The sea is rough', times: 1 })
  fireEvent.click(await screen.findByText('Save'))
  await screen.findByText('The sea is rough')
  expect(label).toHaveProperty('value', 'Tides')
  expect(onCancel).not.toHaveBeenCalled()

  fireEvent.click(screen.getByText('Save'))
  await screen.findByText('Plugin successfully updated')
  expect(onCancel).toHaveBeenCalledOnce()
  await expect.poll(() => screen.queryByText('The sea is rough')).toBeNull()
  expect(plugin).toMatchObject({ options: { view: 'week', place: 'main' }, label: 'Tides' })
  expect(sent.at(-1)).toEqual({ UpdatePlugin: { input: { pluginId: 1, options: plugin.options, label: 'Tides' } } })
})

test('what the server has nothing of can be saved as it is, and for a new plugin that is everything', async () => {
  const tenant = createTenant()
  const plugin = { ...createPlugin(1, 'CalendarDefaultView', {}, 'Calendar'), acl: null }
  tenant.data.plugins = [plugin]
  const { sent, unmount } = renderWithTenant(<Card />, { tenant })
  fireEvent.click(await screen.findByText('Save'))
  await screen.findByText('Plugin successfully updated')
  const acl = { security: 'all', includeUserGroupIds: [], excludeUserGroupIds: [] }
  const options = { place: 'room' }
  expect(sent.at(-1)).toEqual({ UpdatePlugin: { input: { pluginId: 1, options, label: 'Calendar', acl } } })
  unmount()

  const onCancel = vi.fn()
  renderWithTenant(<Settings mode="create" type="CalendarDefaultView" options={{}} onCancel={onCancel} />, { tenant })
  fireEvent.change(screen.getByLabelText('Custom label'), { target: { value: 'Tides' } })
  const create = screen.getByText('Create plugin')
  fireEvent.click(create)
  fireEvent.click(create)
  await expect.poll(() => onCancel.mock.calls).toHaveLength(1)
  expect(tenant.data.plugins).toHaveLength(2)
  expect(tenant.data.plugins[1]).toMatchObject({ type: 'CalendarDefaultView', options, label: 'Tides', acl })
})

test('who leaves while fields are still at work stores nothing, and reads so once', async () => {
  let finish = () => {}
  const SlowSettings = withUpdatePluginSettingsWrapper(() => {
    useHeldBack(() => new Promise<void>((resolve) => (finish = resolve)))
    return null
  })
  const { tenant, rerender } = renderWithTenant(<SlowSettings mode="create" />)
  const { length } = tenant.data.plugins
  fireEvent.click(screen.getByText('Create plugin'))
  rerender(<p>Another screen</p>)
  finish()
  await screen.findByText(/^You left before everything was ready/)
  expect(tenant.data.plugins).toHaveLength(length)
})

test('a picture can be saved while it is still being uploaded, and is waited for', async () => {
  let arrive = () => {}
  const PictureSettings = withUpdatePluginSettingsWrapper(() => {
    const { setOption, noteUpload } = usePluginSettings()!
    const upload = useRef<Promise<void>>(undefined)
    useHeldBack(() => upload.current)
    const pick = () => {
      upload.current = new Promise<void>((done) => (arrive = done)).then(() =>
        setOption({ name: 'icon', value: 'pier' }),
      )
      noteUpload(upload.current)
    }
    return (
      <button type="button" onClick={pick}>
        Pick
      </button>
    )
  })
  const tenant = createTenant()
  const plugin = createPlugin(1, 'CalendarDefaultView', {}, 'Calendar')
  tenant.data.plugins = [plugin]
  renderWithTenant(<Card editor={PictureSettings} />, { tenant })
  fireEvent.click(await screen.findByText('Pick'))
  fireEvent.click(await screen.findByText('Save'))
  arrive()
  await screen.findByText('Plugin successfully updated')
  expect(plugin.options).toEqual({ icon: 'pier' })
})
