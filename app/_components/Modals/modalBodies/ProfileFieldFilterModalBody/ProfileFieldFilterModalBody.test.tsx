import { screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { useModalContext } from 'kits/editor/modals/modalIndex'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { ProfileFieldFilterModalBody } from './ProfileFieldFilterModalBody'

/** What the screen behind the dialog holds. */
const held = { selectedFields: [] as { value: string }[], searchValues: {} as Record<string, string> }
/**
 * Reads held whenever it is drawn, so a reopened dialog begins with what the last one reported.
 */
const Body = () => (
  <ProfileFieldFilterModalBody
    initialSelectedFields={held.selectedFields}
    initialSearchValues={held.searchValues}
    onFieldsChange={holdFields}
    onSearchValuesChange={holdTexts}
  />
)
/**
 * Outside the component, so that it stays the same function from one drawing to the next, as the
 * effects that call it need. It changes held in place and causes no new drawing.
 */
const holdFields = (fields: typeof held.selectedFields) => Object.assign(held, { selectedFields: fields })
const holdTexts = (texts: typeof held.searchValues) => Object.assign(held, { searchValues: texts })

function Opener() {
  const { openModal } = useModalContext()
  return (
    <button type="button" onClick={() => openModal(undefined, { title: 'Filter' }, {}, Body)}>
      Open
    </button>
  )
}

test('the screen has each change at once, and a removed or replaced text never comes back', async () => {
  renderWithTenant(<Opener />)
  const press = async (name: string) => userEvent.click(await screen.findByRole('button', { name }))
  // What the caller was told, while shown gives what the rows on the screen say.
  const chosen = () => held.selectedFields.map(({ value }) => value)
  const shown = () => screen.queryAllByRole('combobox').map(({ textContent }) => textContent)
  const focused = () => document.activeElement

  await press('Open')
  await press('Add filter')
  await press('Add filter')
  // Each press takes the first field that is still free, and the focus goes to the row just added.
  expect(chosen()).toEqual(['username', 'first_name'])
  expect(focused()).toBe(screen.getAllByRole('combobox')[1])
  await userEvent.type(screen.getByRole('textbox', { name: 'Username' }), 'ann')
  await userEvent.type(screen.getByRole('textbox', { name: 'First name' }), 'Lee')
  expect(held.searchValues).toEqual({ username: 'ann', first_name: 'Lee' })

  await userEvent.click(screen.getAllByRole('combobox')[0]!)
  const options = await screen.findAllByRole('option')
  const disabled = options.filter((option) => option.ariaDisabled === 'true').map(({ textContent }) => textContent)
  // The list keeps fields that are already chosen, but disabled, the row's own among them.
  expect(disabled).toEqual(['Username', 'First name'])
  await userEvent.click(screen.getByRole('option', { name: 'Last name' }))
  // The replaced field moved from the first place to the last, and "ann" went with username.
  expect([chosen(), held.searchValues]).toEqual([['first_name', 'last_name'], { first_name: 'Lee' }])
  // Polled, because the focus may get there only after the list of options has closed.
  await expect.poll(focused).toBe(screen.getAllByRole('combobox')[1])

  // Typing and deleting leaves an empty text under last_name rather than no entry, as the check
  // after Confirm shows.
  await userEvent.type(screen.getByRole('textbox', { name: 'Last name' }), 'x{Backspace}')
  await press('Remove First name')
  // The first row went, so the focus is on the one that took its place.
  expect([shown(), focused()]).toEqual([['Last name'], screen.getByRole('combobox')])
  await press('Confirm')
  expect([chosen(), held.searchValues]).toEqual([['last_name'], { last_name: '' }])
  await expect.poll(() => screen.queryByRole('dialog')).toBeNull()
  await press('Open')
  await screen.findByRole('textbox', { name: 'Last name' })
  expect(shown()).toEqual(['Last name'])
  await press('Remove Last name')
  // No row is left to take the focus, so the button below the rows gets it.
  expect(focused()).toBe(screen.getByRole('button', { name: 'Add filter' }))
})

test('without the tenant’s own fields the others can be chosen, and it says why', async () => {
  const tenant = createTenant()
  // Only the first request fails, so trying again gets the usual answer.
  tenant.reply('GetForm', { error: 'No profile today', times: 1 })
  renderWithTenant(<Opener />, { tenant })
  await userEvent.click(screen.getByRole('button', { name: 'Open' }))
  await screen.findByText('No profile today')
  // Throws if the button is missing, and so checks that the failure doesn't keep fields from being
  // added.
  screen.getByRole('button', { name: 'Add filter' })
  await userEvent.click(screen.getByRole('button', { name: 'Try again' }))
  await expect.poll(() => screen.queryByText('No profile today')).toBeNull()
})
