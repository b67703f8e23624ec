import { act, renderHook, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { useLocation } from 'react-router'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { ToggleContentView } from '~/_components/Toggles/ToggleContentView'
import { useToggleContext } from '~/_components/Toggles/toggleSelection'
import { RouteTab, TabContextProvider, TabPanel, Tabs, useTabContext } from '.'

const Path = () => <output>{useLocation().pathname}</output>

const selected = () => screen.getAllByRole('tab', { selected: true }).map(({ textContent }) => textContent)
const panel = () => screen.getByRole('tabpanel').textContent

test('tabs select their panel, refuse, lead elsewhere or are hidden by a rule', async () => {
  const tenant = createTenant()
  tenant.data.settings.showHide.settings = { 'tab-hidden': { showExclude: [{ type: 'user', id: 1 }] } }
  const onTabChange = vi.fn()
  const bar = (defaultSelected: number) => (
    <TabContextProvider defaultSelected={defaultSelected}>
      <Tabs variant="fullWidth">
        <RouteTab id="hidden" label="Hidden" onTabChange={onTabChange} />
        <RouteTab id="first" label="First" badgeText="3" onTabChange={onTabChange} />
        <RouteTab id="refusing" label="Refusing" badgeText="" onClick={() => false} onTabChange={onTabChange} />
        <RouteTab id="leading" label="Leading" route="/elsewhere" onClick={onTabChange} onTabChange={onTabChange} />
        <RouteTab id="last" label="Last" onClick={() => {}} onTabChange={onTabChange} />
      </Tabs>
      {['Hidden', 'First', 'Refusing', 'Leading', 'Last'].map((name, index) => (
        <TabPanel key={name} value={index}>
          Panel {name}
        </TabPanel>
      ))}
      <Path />
    </TabContextProvider>
  )
  const { rerender, history } = renderWithTenant(bar(1), { tenant })
  const first = await screen.findByRole('tab', { name: 'First 3', selected: true })
  expect(screen.queryByText('Hidden')).toBeNull()
  expect(first.getAttribute('aria-controls')).toBe(screen.getByRole('tabpanel', { name: 'First 3' }).id)
  expect(panel()).toBe('Panel First')

  await userEvent.click(screen.getByText('Refusing'))
  expect(onTabChange).not.toHaveBeenCalled()
  await userEvent.click(screen.getByText('Leading'))
  expect(screen.getByRole('status').textContent).toBe('/elsewhere')
  expect(selected()).toEqual(['First3'])

  first.focus()
  await userEvent.keyboard('{ArrowLeft}{Enter}')
  expect(selected()).toEqual(['Last'])
  expect(panel()).toBe('Panel Last')
  expect(onTabChange.mock.calls).toEqual([['leading'], ['last']])

  rerender(bar(3))
  expect(panel()).toBe('Panel Leading')
  const steps = vi.spyOn(history, 'push')
  const back = () => userEvent.click(screen.getByText('Leading'))
  act(() => history.push('/elsewhere/?unread=1#part'))
  await back()
  expect(steps, 'it shows already').toHaveBeenCalledTimes(1)
  act(() => history.push('/elsewhere/posts/1'))
  await back()
  expect(screen.getByRole('status').textContent).toBe('/elsewhere')
  expect(steps).toHaveBeenCalledTimes(3)
})

test('toggles show their content and report clicks', async () => {
  const onClick = vi.fn()
  const view = (defaultSelected: number) => (
    <ToggleContentView
      defaultSelected={defaultSelected}
      toggles={[
        { id: 'a', label: 'A', component: 'Content A' },
        { id: 'b', label: 'B', badgeText: '2', onClick, component: 'Content B' },
        { id: 'c', label: 'C' },
      ]}
    />
  )
  const { rerender } = renderWithTenant(view(0))
  expect(panel()).toBe('Content A')
  await userEvent.click(screen.getByRole('tab', { name: 'B 2' }))
  expect(onClick.mock.calls).toEqual([['b']])
  expect(panel()).toBe('Content B')
  await userEvent.click(screen.getByRole('tab', { name: 'C' }))
  expect(panel()).toBe('')
  rerender(view(1))
  expect(panel()).toBe('Content B')
})

test.each([
  [useTabContext, 'Tabs are not enclosed by TabContextProvider'],
  [useToggleContext, 'Toggle are not enclosed by ToggleContextProvider'],
])('a selection outside of its provider only warns', (useSelection, warning) => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue()
  const { result } = renderHook(useSelection)
  act(() => result.current.setSelectedIndex(2))
  expect(warn).toHaveBeenCalledWith(warning)
  expect(result.current.selectedIndex).toBe(0)
})
