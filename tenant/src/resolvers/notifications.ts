import type { TenantContext } from '../context.ts'

export const notifications = (_: TenantContext) => ({})
