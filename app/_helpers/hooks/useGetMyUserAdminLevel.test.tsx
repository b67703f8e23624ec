import { waitFor } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test } from 'vitest'
import { useGetMyUserAdminLevel } from './useGetMyUserAdminLevel'

test.each([
  { adminLevel: 'super', alias: 'ada', may: ['isSuperAdmin', 'isAppAdmin', 'isTeamAdmin'] },
  { adminLevel: 'app', alias: '', may: ['isAppAdmin', 'isTeamAdmin'] },
  { adminLevel: 'team', alias: 'appsupport ', may: ['isTeamAdmin'] },
  { adminLevel: 'none', alias: 'AppSupport', may: ['isAppSupport'] },
] as const)('$adminLevel, "$alias"', async ({ may, ...member }) => {
  const tenant = createTenant()
  Object.assign(tenant.data.members[0]!, member)
  const { latest } = renderHookWithTenant(useGetMyUserAdminLevel, { tenant })
  await waitFor(() => expect(latest().adminLevel).toBe(member.adminLevel))
  const flags = Object.entries(latest()).filter(([, value]) => value === true)
  expect(flags.map(([name]) => name)).toEqual(may)
})
