import { fireEvent, screen, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createPlugin } from 'tenant/src/data/plugins'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import PluginManager from '.'

const names = () => screen.queryAllByRole('group', { name: /./ }).map((card) => card.getAttribute('aria-label'))

function open(plugins: object[], path = '/plugin-manager') {
  const tenant = createTenant()
  const [link, other] = ['MenuLink', 'CalendarDefaultView']
  tenant.data.plugins = plugins.map((plugin, index) => {
    const type = 'options' in plugin ? link! : other!
    return { ...createPlugin(index + 1, type, {}, `Plugin ${index + 1}`), ...plugin }
  })
  return renderWithTenant(<PluginManager />, { tenant, start: path })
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
