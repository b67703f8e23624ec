import type { Caller, TenantContext } from '../context.ts'

export const members = ({ data }: TenantContext) => ({
  getMySettings: (_: unknown, { userId }: Caller) => data.members.find(({ id }) => id === userId) ?? null,
})
