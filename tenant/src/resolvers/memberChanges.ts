import type { TenantContext } from '../context.ts'

export const memberChanges = (_: TenantContext) => ({})
