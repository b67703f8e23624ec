/*
 * Takes one stored field through both ways to the menu, then through the modal that makes a
 * template of it. A plain div with the id `field-<id>` serves as the card, since the component
 * finds its card by that id. The save is refused once and then repeated, which shows that the
 * typed texts outlast an error and that the tenant ends up with one template.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { CreateFieldTemplate } from './CreateFieldTemplate'

const user = userEvent.setup()

test('a template is made of a field; after a refusal its texts are still there', async () => {
  const tenant = createTenant()
  const { id, name } = tenant.data.forms[0]!.fields[0]!
  renderWithTenant(
    <div id={`field-${id}`}>
      <h3>Card</h3>
      <input aria-label="Text" />
      <CreateFieldTemplate field={{ id, name: name! }} />
    </div>,
    { tenant },
  )
  // Queries instead of getting, so that a closed menu is null and not an error.
  const item = () => screen.queryByRole('menuitem', { name: 'Make form field into a template' })
  fireEvent.contextMenu(screen.getByLabelText('Text'))
  // A right click in a text input is left to the browser, so no menu of ours opens.
  expect(item()).toBeNull()
  fireEvent.contextMenu(screen.getByText('Card'))
  await user.keyboard('{Escape}')
  await waitFor(() => expect(item()).toBeNull())
  await user.click(screen.getByRole('button', { name: `More for ${name}` }))
  await user.click(item()!)

  const [nameInput, description] = [
    await screen.findByRole<HTMLInputElement>('textbox', { name: 'Template name (identifier)' }),
    screen.getByRole<HTMLInputElement>('textbox', { name: 'Template description' }),
  ]
  await user.type(nameInput, 'Berths')
  await user.type(description, 'Where she lies')
  // Only the next request is refused; the second submit below gets through to the tenant's data.
  tenant.reply('CrateFormFieldTemplateFromField', { error: 'Too many templates', times: 1 })
  await user.keyboard('{Enter}')
  expect((await screen.findByRole('alert')).textContent).toBe('Too many templates')
  expect([nameInput.value, description.value]).toEqual(['Berths', 'Where she lies'])
  await user.click(screen.getByRole('button', { name: 'Create form field template' }))
  expect(await screen.findByText('Form field template successfully created')).toBeTruthy()
  expect(screen.queryByRole('dialog')).toBeNull()
  expect(tenant.data.formFieldTemplates).toMatchObject([{ name: 'Berths', description: 'Where she lies' }])
})
