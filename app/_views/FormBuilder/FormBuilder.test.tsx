/*
 * Opens the form builder at a form's address and checks what an administrator sees when a
 * colleague changes or deletes the form meanwhile. Tests play the colleague by changing the
 * tenant's data directly or by replacing one of its replies. The floating bar is drawn as well,
 * since its Save button is what they press.
 */
import { act, screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { Route, Switch } from 'kits/router/Switch'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { FloatingActionIndicator, FloatingActionIndicatorContextProvider } from '~/_components/FloatingActionIndicator'
import { FormBuilder } from '.'

/**
 * Without a name it opens the tenant's first form. A given name has to exist in the tenant, or
 * reading its id throws.
 */
function open(tenant = createTenant(), formName = tenant.data.forms[0]!.name) {
  const form = tenant.data.forms.find(({ name }) => name === formName)
  const address = `/forms/${form!.id}`
  const { history } = renderWithTenant(
    <FloatingActionIndicatorContextProvider>
      <Switch>
        <Route path="/forms/:formId">
          <FormBuilder />
        </Route>
      </Switch>
      <FloatingActionIndicator />
    </FloatingActionIndicatorContextProvider>,
    { tenant, start: address },
  )
  return { tenant, history, form: form!, address }
}
/** What toasts have said from now on, several at once. A busy machine may look for them only once they have gone. */
function hearToasts() {
  const told: string[] = []
  // Notes the toast text at each change of the page, so a short-lived message is kept even if
  // nobody was looking; the same text may be noted repeatedly.
  const note = () => told.push(document.querySelector('.toast-container')?.textContent ?? '')
  new MutationObserver(note).observe(document.body, { childList: true, subtree: true })
  return told
}
const findName = () => screen.findByRole('textbox', { name: 'Form name' })

test('what was typed stays when a colleague has deleted the form', async () => {
  const { tenant } = open()
  await userEvent.type(await findName(), ' of the dock')
  const save = await screen.findByRole('button', { name: 'Save' })
  // The save finds no form any more; the typed name must survive that.
  tenant.reply('GetForm', { body: { data: { getForm: null } } })
  await userEvent.click(save)
  await screen.findByText('This is gone, or not open to you.')
  screen.getByDisplayValue(/ of the dock$/)
})

test.each([
  ['the field “assigned_to”.', 1],
  ['these fields: assigned_to, viewer_input.', 2],
])('who has changed what a colleague has removed reads that with the save: %s', async (removed, count) => {
  const { tenant, form } = open(undefined, 'Task')
  const told = hearToasts()
  const changed = within(await screen.findByRole('group', { name: 'assigned_to' }))
  await userEvent.click(changed.getByRole('checkbox'))
  await userEvent.type(await findName(), ' one') // else nothing is left to save, and the button goes
  const save = await screen.findByRole('button', { name: 'Save' })
  // Field 3 of the task form is assigned_to and field 4 viewer_input, so a count of 1 removes the
  // first and 2 removes both.
  form.fields.splice(3, count)
  // The first attempt fails, to show that the names of removed fields are still told by the
  // attempt that succeeds.
  tenant.reply('UpdateForm', { error: 'The sea is rough', times: 1 })
  await userEvent.click(save)
  await screen.findByText('The sea is rough')
  await userEvent.click(save)
  // Each look empties the list, so a later call can't be satisfied by an earlier message.
  const hear = (text: RegExp) => waitFor(() => expect(told.splice(0).join('\n')).toMatch(text))
  await hear(new RegExp(`Form successfully updated. Meanwhile somebody else has removed ${removed}`))
  await userEvent.type(await findName(), ' two')
  await userEvent.click(await screen.findByRole('button', { name: 'Save' }))
  // The lookahead refuses a full stop after the message, which would begin the sentence on removed
  // fields: that is told with one save and not again.
  await hear(/Form successfully updated(?!\.)/)
})

test('a form that a colleague has deleted says so, though it is held from an earlier visit', async () => {
  const { history, form, address } = open()
  await findName()
  act(() => history.push('/elsewhere'))
  // Set while the builder is away, so the copy held from the first visit still shows the form as
  // it was.
  form.deleted = true
  act(() => history.push(address))
  await screen.findByText('No such form')
  expect(screen.queryByRole('textbox')).toBeNull()
  expect(screen.queryByRole('button', { name: 'Add a field' })).toBeNull()
})
