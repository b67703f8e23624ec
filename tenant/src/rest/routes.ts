import type { IncomingMessage, ServerResponse } from 'node:http'
import type { TenantContext } from '../context.ts'
import { accounts } from './accounts.ts'
import { actingAs } from './actingAs.ts'
import { devices } from './devices.ts'
import { files } from './files.ts'
import { session } from './session.ts'
import { settings } from './settings.ts'

export interface Exchange {
  req: IncomingMessage
  res: ServerResponse
  url: URL
  // biome-ignore lint/suspicious/noExplicitAny: whatever a client sends
  body: any
  userId: number | undefined
}
export interface Route {
  method: 'GET' | 'POST' | 'PUT' | 'DELETE'
  path: RegExp
  answer(exchange: Exchange): void | Promise<void>
}

export const routes = (tenant: TenantContext): Route[] =>
  [settings, session, accounts, actingAs, devices, files].flatMap((domain) => domain(tenant))
