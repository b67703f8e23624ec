/*
 * Drives whole pickers through the page as a member would. Two tests set a width of 390, where a
 * button opens the picker in a dialog; the third counts how often a dialog is drawn around a
 * picker.
 */
import { fireEvent, screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { useModalContext } from 'kits/editor/modals/modalIndex'
import { fakeMedia } from 'kits/settings-theme/fakeMedia'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { EntityType, SearchEntityType } from '~/types/typesIndex'
import { AsyncSearchAutoComplete } from './AsyncSearchAutoComplete'
import { AutoComplete } from './AutoComplete'

test('options that come while the full-screen picker is fetched are offered in it', async () => {
  fakeMedia({ width: 390 })
  const { rerender } = renderWithTenant(<AutoComplete label="Groups" loading options={[]} />)
  fireEvent.click(await screen.findByRole('button', { name: 'Groups' }))
  // The new options come right after the click, with no wait for the dialog. Waiting for it first
  // would miss the moment that this is about.
  rerender(<AutoComplete label="Groups" options={[{ id: 'group-1', type: EntityType.group, label: 'Sales' }]} />)
  expect(await screen.findByRole('option', { name: 'Sales' })).toBeTruthy()
})

test('"Done" waits for whom Enter has named, and stays where that may be several', async () => {
  fakeMedia({ width: 390 })
  const tenant = createTenant()
  renderWithTenant(<AsyncSearchAutoComplete label="Members" type={SearchEntityType.user} multiple />, { tenant })
  fireEvent.click(await screen.findByRole('button', { name: 'Members' }))
  const dialog = await screen.findByRole('dialog')
  const field = await within(dialog).findByRole('combobox')
  // The answer is held until both Enter and "Done" have been pressed, so the button is always
  // pressed before the name is known.
  const finish = async (text: string) => {
    const answer = tenant.hold('SearchWithPagination')
    await userEvent.type(field, `${text}{Enter}`)
    await userEvent.click(within(dialog).getByRole('button', { name: /done/i }))
    answer()
  }
  // "bao" isn't settled by the answer, so the dialog has to stay open and show its options.
  await finish('bao')
  await within(dialog).findByRole('option', { name: 'Bao Berg' })
  await userEvent.clear(field)
  // This name has a single hit: it is chosen, the held press goes through, and the dialog leaves
  // the page. The field there then names the choice in its description.
  await finish('ben okafor')
  await waitFor(() => expect(dialog.isConnected).toBe(false))
  expect(screen.getByRole('combobox', { name: 'Members' }).getAttribute('aria-description')).toBe('Ben Okafor')
})

/**
 * Counted outside the component, so that the number outlasts each drawing.
 */
let drawings = 0
/**
 * The options are a new array each time. If the dialog were drawn again whenever the list is
 * another object, that would never end.
 */
function Body() {
  drawings++
  return <AutoComplete label="Groups" options={[{ id: 'group-1', type: EntityType.group, label: 'Sales' }]} />
}
function Opener() {
  const { openModal } = useModalContext()
  return <button type="button" onClick={() => openModal(undefined, { title: 'Picker' }, {}, Body)} />
}

test('a dialog comes to rest though its picker gets another list with each drawing', async () => {
  renderWithTenant(<Opener />)
  fireEvent.click(screen.getByRole('button'))
  await screen.findByRole('combobox', { name: 'Groups' })
  // Finding the field isn't enough, as a loop would go on after it. The pause gives one time to
  // show, and the bound of 5 leaves room for a few ordinary drawings.
  await new Promise((done) => setTimeout(done, 300))
  expect(drawings).toBeLessThan(5)
})
