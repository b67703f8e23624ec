import type { TenantContext } from '../context.ts'

export const presence = (_: TenantContext) => ({})
