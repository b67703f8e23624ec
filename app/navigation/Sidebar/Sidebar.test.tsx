/*
 * Renders the sidebar against a made-up tenant and checks it in both forms: the desktop column for
 * who gets the editor link, the phone's drawer for searching, Escape and focus. `fakeMedia` has to
 * set the width before `draw`, since that decides which form appears.
 */
import type { InMemoryCache } from '@apollo/client'
import { screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { fakeMedia } from 'kits/settings-theme/fakeMedia'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { MenuProvider } from '~/_components/MenuRedesign/Menu/Context/MenuContext'
import { BlurContextProvider } from '../BlurContext'
import { DrawerContextProvider, useDrawerContext } from '../DrawerContext'
import { EditThemeContextProvider } from '../EditThemeContext'
import { Sidebar } from './Sidebar'

/**
 * Stands in for the header's button: it opens the drawer, and is where the focus should return.
 */
function MenuButton() {
  return (
    <button type="button" onClick={useDrawerContext()!.toggleSidebar()}>
      Open
    </button>
  )
}
/**
 * The fields are laid over the tenant's first member before anything is rendered, so the first
 * answers already carry them.
 */
const draw = (member = {}) => {
  const tenant = createTenant()
  Object.assign(tenant.data.members[0]!, member)
  return renderWithTenant(
    <BlurContextProvider>
      <DrawerContextProvider>
        <EditThemeContextProvider>
          <MenuProvider>
            <MenuButton />
            <Sidebar />
          </MenuProvider>
        </EditThemeContextProvider>
      </DrawerContextProvider>
    </BlurContextProvider>,
    { tenant },
  )
}
const labels = () => screen.queryAllByRole('link').map(({ textContent }) => textContent)

test.each([
  ['super', [], true],
  ['app', [2], true],
  ['app', [], false],
  ['team', [2], false],
] as const)('a "%s" administrator who may act as %j edits the menu: %s', async (adminLevel, actsAsIds, mayEdit) => {
  fakeMedia({ width: 1300 })
  const { client } = draw({ adminLevel, actsAsIds })
  const answers = () => Object.keys((client.cache as InMemoryCache).extract().ROOT_QUERY ?? {})
  // A missing link proves nothing until the answers are in, for it is missing while they load,
  // too. Hence the cache must hold all three before the links are counted.
  await expect.poll(answers).toEqual(expect.arrayContaining(['getMySettings', 'getManagers', 'getShowHideSettings']))
  await expect.poll(() => screen.queryAllByRole('link', { name: 'Edit menu' }).length).toBe(mayEdit ? 1 : 0)
})

test('the drawer finds links, and its first Escape ends the search only', async () => {
  fakeMedia({ width: 390 })
  draw()
  const opener = screen.getByText('Open')
  await userEvent.click(opener)
  const field = await screen.findByRole<HTMLInputElement>('textbox', { name: 'Find rooms' })
  await screen.findByRole('link', { name: /Home/ })
  expect(screen.queryByRole('button', { name: 'Clear search' })).toBeNull()
  screen.getByRole('button', { name: 'Purge your persisted data' }) // what is beside the drawer can't be reached

  await userEvent.type(field, 'lounge')
  // Of all the links only the match is left; clearing then brings back more than three, and the
  // focus stays in the field for the next search.
  await expect.poll(labels).toEqual(['Crew lounge'])
  await userEvent.click(screen.getByRole('button', { name: 'Clear search' }))
  expect([field.value, document.activeElement]).toEqual(['', field])
  expect(labels().length).toBeGreaterThan(3)

  // With text in the field, Escape empties it and the drawer stays, as the one dialog shows. Only
  // the next Escape, in an empty field, closes the drawer.
  await userEvent.type(field, 'lounge{Escape}')
  expect([field.value, screen.queryAllByRole('dialog').length]).toEqual(['', 1])
  await userEvent.keyboard('{Escape}')
  await expect.poll(() => screen.queryAllByRole('dialog').length).toBe(0)
  // The focus goes back to the button that opened the drawer, so keyboard users carry on where
  // they were.
  expect(document.activeElement).toBe(opener)
})
