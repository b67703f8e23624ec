import { fireEvent, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import * as outsideScripts from 'kits/session-native/outsideScripts'
import { StrictMode } from 'react'
import { createPlugin } from 'tenant/src/data/plugins'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import type { Plugin } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import InjectableScriptContent from './InjectableScriptContent'
import { InjectableScriptSettings } from './injectableScriptIndex'

const scriptPlugin = (id: number, settings: object) =>
  createPlugin(id, 'InjectableScript', settings) as unknown as Plugin

test('each script comes once, another id brings another one, and what fails in them stays there', async () => {
  vi.spyOn(outsideScripts, 'noteOutsideScript').mockReturnValue() // or later tests would find a page to load anew
  const log = vi.spyOn(console, 'error').mockReturnValue()
  const boot = vi.fn(() => {
    throw new Error('Out of order')
  })
  vi.stubGlobal('Intercom', boot)
  const draw = (pixelId: string) => (
    <StrictMode>
      <InjectableScriptContent
        plugins={[
          scriptPlugin(1, { type: 'googlePixel', pixelId }),
          scriptPlugin(2, { type: 'googlePixel', pixelId }),
          scriptPlugin(3, { type: 'intercomChat', intercomAppId: 'tides', email: 'ada@ferry.example' }),
        ]}
      />
    </StrictMode>
  )
  const scripts = () => [...document.querySelectorAll('script[src*="outside-scripts/"]')]
  const addresses = () => scripts().map((script) => script.getAttribute('src')!.replace(/^.*scripts\//, ''))

  const { rerender } = renderWithTenant(draw('one'))
  await expect.poll(addresses).toEqual(['google/gtag/js?id=one', 'intercom/widget/tides'])
  rerender(draw('two'))
  expect(addresses()).toEqual(['google/gtag/js?id=one', 'intercom/widget/tides', 'google/gtag/js?id=two'])
  expect(boot).not.toHaveBeenCalled()
  fireEvent.load(scripts()[1]!)
  await expect.poll(() => boot.mock.calls).toEqual([['boot', { app_id: 'tides', email: 'ada@ferry.example' }]])
  expect(log).toHaveBeenCalledWith(':ignore error', new Error('Out of order'))
  for (const script of scripts()) script.remove()
})

test('a script gets its kind before its id, and keeps the ids of other kinds', async () => {
  const tenant = createTenant()
  const plugin = createPlugin(1, 'InjectableScript', { pixelId: 'old' }, 'Chat')
  tenant.data.plugins = [plugin]
  renderWithTenant(<InjectableScriptSettings options={plugin.options} label={plugin.label} pluginId={1} />, { tenant })
  await screen.findByText('[WIP]')
  const choose = async (name: string) => {
    await userEvent.click(screen.getByRole('combobox', { name: 'Type' }))
    await userEvent.click(screen.getByRole('option', { name }))
  }
  await expect.poll(() => screen.getByText('[WIP]').closest('[inert]')).toBeNull()
  await choose('URL')
  await userEvent.type(screen.getByLabelText('URL'), 'https://ferry.example/a.js')
  await userEvent.type(screen.getByLabelText('Script tag id'), 'ferry')
  await userEvent.click(screen.getByText('Save'))
  await screen.findByText('Plugin successfully updated')
  expect(plugin.options).toEqual({
    type: 'genericUrl',
    url: 'https://ferry.example/a.js',
    tagId: 'ferry',
    pixelId: 'old',
  })
})
