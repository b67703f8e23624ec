/*
 * Drives the branding view as an administrator, inside a small frame that swaps it for a
 * placeholder on routes outside the branding. Each test opens a start path, types into a field,
 * then previews, reverts or saves, and changes screens through the history that the render
 * returns. The providers stand above the routed part, so they stay mounted when the screen
 * changes. Whether leaving would raise a question is read from the leave gate, without navigating.
 */
import { act, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { asksBefore } from 'kits/router/LeaveGate'
import { withSettingsProvider } from 'kits/settings-theme/settingsIndex'
import { type Location, useLocation } from 'react-router'
import { createPlugin } from 'tenant/src/data/plugins'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { FloatingActionIndicator, FloatingActionIndicatorContextProvider } from '~/_components/FloatingActionIndicator'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { brandingPaths, routes } from '~/navigation/routes'
import BrandingView from '.'
import { BrandingPageContextProvider } from './BrandingPageContext'

/** As in the frame, which waits for the member. */
function Screen() {
  const { pathname } = useLocation()
  if (!useUser().data) return null
  return brandingPaths.includes(pathname) ? <BrandingView /> : <p>Another screen</p>
}
const Frame = withSettingsProvider(() => (
  <FloatingActionIndicatorContextProvider>
    <BrandingPageContextProvider>
      <Screen />
      <FloatingActionIndicator />
    </BrandingPageContextProvider>
  </FloatingActionIndicatorContextProvider>
))

function open(start: string) {
  const tenant = createTenant()
  const { appSettings, members } = tenant.data
  localStorage.setItem('main_domain', tenant.data.origin)
  // Any request through fetch gets this same answer, whatever its address. It has to be in place
  // before the render below.
  vi.stubGlobal('fetch', async () => Response.json({ app_settings: appSettings, user_settings: { id: 1 } }))
  const userId = members.find(({ adminLevel }) => adminLevel === 'app')!.id
  return renderWithTenant(<Frame />, { tenant, userId, start })
}
const press = async (name: string) => userEvent.click(await screen.findByRole('button', { name }))
/**
 * The cast lets a path alone pass for a whole location, so its other parts are undefined here.
 */
const isAsked = (pathname: string) => asksBefore({ pathname } as Location)

test('edits are given up only after a question, and a preview takes them along to other screens', async () => {
  const { history } = open(routes.brandingLogoPage)
  const findName = () => screen.findByRole<HTMLInputElement>('textbox', { name: 'App name' })
  await userEvent.type(await findName(), '!')
  const { value } = await findName()
  // In order: another tab of the branding, a screen outside it, and the logout.
  const asked = () => [routes.brandingPage, routes.calendar, routes.logout].map(isAsked)
  expect(asked()).toEqual([false, true, true])

  await press('Preview')
  // During a preview the calendar no longer asks, since the edits go along, but the logout still
  // does.
  expect(asked()).toEqual([false, false, true])
  act(() => history.push(routes.calendar))
  await press('Exit preview')
  expect(asked()).toEqual([false, false, true])
  act(() => history.push(routes.brandingLogoPage))
  expect((await findName()).value).toBe(value)
  expect(asked()).toEqual([false, true, true])

  await press('Preview')
  await press('Revert changes')
  // The slice takes off the typed mark, so "Name!" has to be "Name" again.
  expect((await findName()).value).toBe(value.slice(0, -1))
  expect(asked()).toEqual([false, false, false])
})

test('a look that is reverted leaves the home page as it is written', async () => {
  const { history, tenant } = open(routes.brandingLogoPage)
  tenant.data.plugins = [createPlugin(1, 'HomePage')]
  await userEvent.type(await screen.findByRole('textbox', { name: 'App name' }), '!')
  await press('Preview')
  act(() => history.push(routes.brandingHomepage))
  const label = await screen.findByLabelText('Custom label')
  // The field can be found while something around it is still inert, and typing would not reach it
  // then.
  await expect.poll(() => label.closest('[inert]')).toBeNull()
  await userEvent.type(label, '!')
  await press('Revert changes')
  // The revert takes back the app name, while the mark typed into this label stays.
  expect(screen.getByLabelText('Custom label')).toHaveProperty('value', 'HomePage!')
})

test('a save leads to the color that can’t be read, from the other tab too, and leaves it to the field to say so', async () => {
  const { history } = open(routes.brandingPage)
  const color = await screen.findByRole('textbox', { name: 'Primary color' })
  await userEvent.clear(color)
  await userEvent.type(color, '#12')
  await press('Save')
  await expect.poll(() => document.activeElement).toBe(color)
  expect(screen.getAllByText(/six digits/)).toHaveLength(1)

  await userEvent.click(screen.getByRole('tab', { name: 'Name, icon and banner' }))
  await userEvent.type(await screen.findByRole('textbox', { name: 'App name' }), '!')
  await press('Save')
  // Compared by identity with the node found before the tab was changed: an equal field mounted
  // anew would fail.
  await expect.poll(() => document.activeElement).toBe(color)
  expect([history.location.pathname, color]).toEqual([
    routes.brandingThemePage,
    expect.objectContaining({ value: '#12' }),
  ])
})
