import { act, waitFor } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test } from 'vitest'
import { useMiniAppAccounts } from './query/useMiniAppAccounts'

test('all pages of accounts come, also when one has failed at first', async () => {
  const tenant = createTenant()
  tenant.reply('GetMiniAppAccounts', { after: 1, times: 1, error: 'The harbour is closed' })
  const { latest } = renderHookWithTenant(useMiniAppAccounts, { tenant })
  await waitFor(() => expect(latest().error).toMatchObject({ message: 'The harbour is closed' }))
  expect(latest().data).toHaveLength(20)
  await act(() => latest().refetch())
  await waitFor(() => expect(latest().data).toHaveLength(25))
  expect(latest().error).toBeUndefined()
})
