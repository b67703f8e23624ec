import { fireEvent, screen } from '@testing-library/react'
import { createPlugin } from 'tenant/src/data/plugins'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { useAllPlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { pluginTypeToPluginSettingsMaps } from './pluginTypeToPluginSettingsMaps'

type Type = keyof typeof pluginTypeToPluginSettingsMaps

function Card() {
  const [plugin] = useAllPlugins().data.redesignPlugins
  const Settings = pluginTypeToPluginSettingsMaps[plugin?.type as Type]
  return plugin && Settings ? <Settings {...plugin} pluginId={plugin.id} /> : null
}

const choose = (name: string) => {
  fireEvent.mouseDown(screen.getByRole('combobox', { name: 'Which posts' }))
  fireEvent.click(screen.getByRole('option', { name }))
}
const write = (label: string, value: string) => fireEvent.change(screen.getByLabelText(label), { target: { value } })
const tick = (...names: string[]) => {
  for (const name of names) fireEvent.click(screen.getByRole('checkbox', { name }))
}

test.each<[string, Type, object, () => void, object]>([
  [
    'a form in place of a room, whose id stays for the way back',
    'PostPrinter',
    { type: 'roomId', roomId: '12' },
    () => {
      choose('Form ID')
      write('Form ID', '7')
      write('Text of the button', 'Tour sheet')
    },
    { type: 'formId', roomId: '12', formId: '7', buttonLabel: 'Tour sheet' },
  ],
  [
    'languages in the order in which they were chosen',
    'PostLanguageTranslator',
    {},
    () => {
      expect(screen.queryByRole('checkbox', { name: /English/ })).toBeNull()
      tick('Español', 'Polski', 'Deutsch', 'Español')
    },
    {
      selectedLanguages: [
        { value: 'en', label: 'English' },
        { value: 'pl', label: 'Polski' },
        { value: 'de', label: 'Deutsch' },
        { value: 'es', label: 'Español' },
      ],
    },
  ],
  [
    'one room for the report of viewers',
    'WhoViewedDownloader',
    { modalLabel: 'email_csv' },
    () => {
      choose('Those of one room')
      write('Room ID', '12')
    },
    { modalLabel: 'email_csv', showOnPost: 'roomId', roomId: '12' },
  ],
])('what the plugin manager stores: %s', async (_, type, before, change, after) => {
  const tenant = createTenant()
  const plugin = createPlugin(1, type, before, 'Ours')
  tenant.data.plugins = [plugin]
  renderWithTenant(<Card />, { tenant })
  const label = await screen.findByLabelText('Custom label')
  await expect.poll(() => label.closest('[inert]')).toBeNull()
  change()
  fireEvent.click(await screen.findByText('Save'))
  await screen.findByText('Plugin successfully updated')
  expect(plugin.options).toEqual(after)
})
