import type { TenantContext } from './context.ts'

/** Who listens with these keys. That is asked anew for each event: a session may end meanwhile. */
export const listenerWith = ({ sessions, data }: TenantContext, keys: Record<string, unknown> = {}) => ({
  get userId() {
    return sessions.userOf(keys)
  },
  data,
})
