/*
 * Tries out the form preview inside a form builder, in its three modes: writing, searching and
 * reading. Each test opens the same form through openPreview, switches the mode by its tab where
 * needed, and checks what is shown. The first two also check that neither the builder's form nor
 * the outside, such as uploads or the address, notices what was entered.
 */
import { act, fireEvent, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createTenant } from 'tenant/src/tenant'
import { renderInFormBuilder } from 'tests/renderInFormBuilder'
import { expect, test, vi } from 'vitest'
import { fieldsInBuilder } from '~/_components/Post/fieldTypes/fieldsInBuilder'
import * as uploads from '~/_helpers/uploadFile'
import { FormPreview } from './FormPreview'

/** The preview of the form that has a field of each type. */
async function openPreview() {
  const tenant = createTenant()
  const form = tenant.data.forms.find(({ name }) => name === 'Inspection')!
  // These options hide the blocks beside the fields while writing only, so the search test can see
  // the hashtags missing first and present after the switch.
  form.options = { disableMentions: true, disableHashtags: true, disableGlobalAttachments: true }
  const page = await renderInFormBuilder(<FormPreview />, 'Inspection', { tenant, start: '/forms/1' })
  // The preview draws a placeholder first and its fields later, so the tests have to wait for one
  // of them.
  await screen.findByLabelText('Passengers')
  return page
}
const toggle = (name: string) => userEvent.click(screen.getByRole('tab', { name }))

test('what is tried out in the preview stays there, while the form around it changes', async () => {
  const upload = vi.spyOn(uploads, 'uploadFile')
  const { builder, container } = await openPreview()
  const field = (name: string) => screen.findByLabelText<HTMLInputElement>(name)
  await userEvent.type(await field('Passengers'), '12')
  await screen.findAllByRole('button', { name: /drop files/ })
  await userEvent.upload(container.querySelector<HTMLInputElement>('input[type=file]')!, new File(['x'], 'papers.txt'))
  await screen.findByText('papers.txt')
  expect(upload).not.toHaveBeenCalled()
  expect(builder.formState.isChanged()).toBe(false)

  // Renames one field and turns the order around at once: the entries survive only if each row
  // stays tied to the id of its field, not to its label or position.
  act(() =>
    builder.setFormState(({ fields }) => ({
      fields: fields
        .map((field) => (field.name === 'passengers' ? { ...field, label: { input: 'Guests' } } : field))
        .reverse(),
    })),
  )
  expect((await field('Guests')).value).toBe('12')
  expect(screen.getByText('papers.txt')).toBeTruthy()
})

test('the search is shown with its filters, and searches for nothing', async () => {
  const { builder, history } = await openPreview()
  expect(screen.queryByLabelText('Hashtags')).toBeNull()
  await toggle('Search')
  const ship = await screen.findByLabelText<HTMLInputElement>('Ship')
  await screen.findByLabelText('Hashtags')
  // A field without a filter for its search type has to stay silent here, unlike in the view mode.
  expect(screen.queryByText(/not implemented/)).toBeNull()
  fireEvent.change(ship, { target: { value: 'Polaris' } })
  fireEvent.blur(ship)
  const inspectors = screen.getByRole('combobox', { name: 'Inspectors' })
  fireEvent.focus(inspectors)
  fireEvent.keyDown(inspectors, { key: 'ArrowDown' })
  fireEvent.click(await screen.findByRole('option', { name: /Ben Okafor/ }))
  expect(inspectors.getAttribute('aria-description')).toBe('Ben Okafor')
  // The second filter's change must leave the first one's value in place.
  expect(ship.value).toBe('Polaris')
  expect(history.location).toMatchObject({ pathname: '/forms/1', search: '' })
  expect(builder.formState.isChanged()).toBe(false)
})

test('readers see samples, and a type without an element says so', async () => {
  const { form } = await openPreview()
  // Guards the test data: a type the builder offers but this form lacks would be listed here by
  // name.
  expect(Object.keys(fieldsInBuilder).filter((type) => !form.fields.some((field) => field.type === type))).toEqual([])
  await toggle('View')
  expect((await screen.findAllByText('Lorem ipsum dolor sit amet')).length).toBeGreaterThan(1)
  expect(screen.getByText('FieldType: "radio" not implemented yet')).toBeTruthy()
})
