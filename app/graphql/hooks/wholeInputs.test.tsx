import { act } from '@testing-library/react'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test } from 'vitest'
import { useUpdateBadge } from './badges/mutations/useUpdateBadge'
import { useAddDataSetValue } from './forms/mutations/useAddDataSetValue'
import { useUpdateForm } from './forms/mutations/useUpdateForm'
import { useUpdateNewsletter } from './newsletters/mutations/useUpdateNewsletter'
import { useUpdatePlugin } from './plugins/mutations/useUpdatePlugin'
import { useCreatePostDraft } from './posts/mutations/useCreatePostDraft'
import { usePublishPostComment } from './posts/mutations/usePublishPostComment'
import { useUpdateUserProfile } from './user/mutations/useUpdateUserProfile'

test('a key that an input gains one day leaves with the others', async () => {
  const { latest, sent } = renderHookWithTenant(() => [
    useUpdateUserProfile({ userId: 2 }).updateUserProfile,
    usePublishPostComment().publishPostComment,
    useCreatePostDraft().createPostDraft,
    useUpdatePlugin({ pluginId: 1 }).updatePlugin,
    useUpdateNewsletter({ newsletterId: 1 }).updateNewsletter,
    useUpdateBadge({ badgeId: 1 }).updateBadge,
    useUpdateForm({ formId: 1 }).updateForm,
    useAddDataSetValue({ dataSetId: 1 }).addDataSetValue,
  ])
  const changes = latest() as ((input: object) => Promise<unknown>)[]
  await act(() => Promise.allSettled(changes.map((change) => change({ urgent: true }))))
  const inputs = sent
    .flatMap((operation) => Object.values(operation))
    .map((variables) => (variables as { input?: object }).input)
  expect(inputs.filter((input) => input && 'urgent' in input)).toHaveLength(changes.length)
})
