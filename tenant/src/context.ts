import type { createControl } from './control.ts'
import type { Data } from './data/data.ts'
import type { createEvents } from './events.ts'
import type { createIdentityProvider } from './identityProvider.ts'
import type { createMeetings } from './meetings.ts'
import type { createPluginPages } from './pluginPages.ts'
import type { createSessions } from './sessions.ts'

/** What resolvers and REST routes work with. */
export interface TenantContext extends Pick<ReturnType<typeof createControl>, 'ordered'> {
  data: Data
  events: ReturnType<typeof createEvents>
  sessions: ReturnType<typeof createSessions>
  identityProvider: ReturnType<typeof createIdentityProvider>
  meetings: ReturnType<typeof createMeetings>
  pluginPages: ReturnType<typeof createPluginPages>
}

/** What a resolver gets to know of who asks, as its second argument. */
export interface Caller {
  userId: number
}

export interface GraphQLRequest {
  query: string
  variables?: Record<string, unknown>
  operationName?: string
}
