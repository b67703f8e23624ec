/*
 * Renders the form hooks against a fake tenant and checks what they give before and after the
 * server answers. Lists start out empty and leave out deleted forms, and two different reads of
 * one form must both end up whole.
 */
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test } from 'vitest'
import { useForm, useForms, useFormWithFolders } from './formsHooksIndex'
import { useProfileFieldsDropdownOptions } from './query/useProfileFieldsDropdownOptions'

test('the form builder is offered the forms that members write with', async () => {
  const { latest, tenant } = renderHookWithTenant(() => [useForms().data, useForms({ showVisibleOnly: true }).data])
  expect(latest()).toEqual([[], []])
  const names = () => latest().map((forms) => forms.map(({ name }) => name))
  const all = tenant.data.forms.filter(({ deleted }) => !deleted).map(({ name }) => name)
  await expect.poll(names).toEqual([all, all.filter((name) => !['Private Post', 'Room', 'Chat'].includes(name))])
})

test('a form is whole, whether it was read with its folders or without', async () => {
  const { latest, sent } = renderHookWithTenant(() => ({
    plain: useForm({ formId: 4 }),
    withFolders: useFormWithFolders({ formId: 4 }),
    profile: useProfileFieldsDropdownOptions(),
  }))
  // Before an answer the four built-in fields are offered already; the tenant's own, such as Job,
  // join them later.
  expect(latest().profile.data.map(({ value }) => value)).toEqual([
    'username',
    'first_name',
    'last_name',
    'user_avatar_src',
  ])
  await expect.poll(() => latest().withFolders.data?.folders?.length).toBeGreaterThan(5)
  await expect.poll(() => latest().plain.data?.fields).toMatchObject([{ name: 'body', type: 'textarea', options: {} }])
  await expect.poll(() => latest().profile.data).toContainEqual({ label: 'Job', value: 'job_title' })
  // One request for each of the three hooks: the two reads of form 4 must not make each other ask
  // again.
  expect(sent).toHaveLength(3)
})
