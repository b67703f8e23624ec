import { screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { useModalContext } from 'kits/editor/modals/modalIndex'
import { useState } from 'react'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { useProfileFieldsDropdownOptions } from '~/graphql/hooks/forms/query/useProfileFieldsDropdownOptions'
import { ProfileAttributeDropdown } from './ProfileAttributeDropdown'

const onChange = vi.fn()
const picker = (value: string) => (
  <ProfileAttributeDropdown
    name="field"
    value={value}
    onChange={onChange}
    suppressionList={['username', 'job_title']}
  />
)

test('offers what isn’t taken elsewhere, and the chosen field itself', async () => {
  renderWithTenant(picker('job_title'))
  await userEvent.click(await screen.findByRole('combobox', { name: 'Member attribute' }))
  const options = screen.getAllByRole('option').map(({ textContent }) => textContent)
  expect(options.slice(0, 4)).toEqual(['First name', 'Last name', 'User avatar URL', 'Job'])
  await userEvent.click(screen.getByText('First name'))
  expect(onChange).toHaveBeenCalledExactlyOnceWith({ target: { name: 'field', value: 'first_name' } })
})

function Writer() {
  const [value, setValue] = useState('')
  const { loading } = useProfileFieldsDropdownOptions()
  return (
    <>
      <ProfileAttributeDropdown name="field" value={value} onChange={({ target }) => setValue(target.value)} />
      {!loading && 'all known'}
    </>
  )
}

test('what is typed before the fields are known can be typed to its end', async () => {
  const tenant = createTenant()
  const release = tenant.hold('GetForm')
  renderWithTenant(<Writer />, { tenant })
  const field = await screen.findByRole('textbox', { name: 'Member attribute' })
  await userEvent.type(field, 'job_')
  release()
  await screen.findByText('all known')
  await userEvent.type(field, 'title')
  expect(field).toHaveProperty('value', 'job_title')
})

test('whoever is in it before the fields are known stays there', async () => {
  const tenant = createTenant()
  const release = tenant.hold('GetForm')
  renderWithTenant(picker('job_title'), { tenant })
  await userEvent.click(await screen.findByRole('textbox', { name: 'Member attribute' }))
  release()
  expect(await screen.findByRole('combobox')).toBe(document.activeElement)
})

const WhyUnread = () => useProfileFieldsDropdownOptions().error?.message

test('a field stays as it is while nobody can tell whether it exists', async () => {
  const tenant = createTenant()
  tenant.reply('GetForm', { error: 'The sea is rough' })
  renderWithTenant(
    <>
      <WhyUnread />
      {picker('shoe_size')}
    </>,
    { tenant },
  )
  await screen.findByText('The sea is rough')
  expect(screen.getByRole('textbox', { name: 'Member attribute' })).toHaveProperty('value', 'shoe_size')
})

const Body = () => picker('shoe_size')
function Opener() {
  const { openModal } = useModalContext()
  return <button type="button" onClick={() => openModal(undefined, { title: 'Badge' }, {}, Body)} />
}

test('a missing field leads to the profile’s form, and out of the dialog', async () => {
  const { history, tenant } = renderWithTenant(<Opener />)
  await userEvent.click(screen.getByRole('button'))
  await userEvent.click(await screen.findByRole('button', { name: 'Create "shoe_size"' }))
  expect(history.location.pathname).toBe(`/forms/${tenant.data.appSettings.profile_form_id}`)
  await expect.poll(() => screen.queryByRole('dialog')).toBeNull()
})
