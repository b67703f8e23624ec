import type { TenantContext } from '../context.ts'
import { members } from './members.ts'

/** The root fields of every domain. Records are plain; GraphQL's default resolvers read their fields. */
export const resolvers = (tenant: TenantContext) => ({
  ...members(tenant),
})
