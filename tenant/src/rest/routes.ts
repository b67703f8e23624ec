/*
 * Defines what a REST route is and gathers the routes of all domains into one list. Each domain is
 * a function that takes the tenant and returns its routes, which hold on to that tenant. The
 * request handler searches the list, builds an Exchange and passes it to the route it found.
 */
import type { IncomingMessage, ServerResponse } from 'node:http'
import type { TenantContext } from '../context.ts'
import { accounts } from './accounts.ts'
import { actingAs } from './actingAs.ts'
import { calendars } from './calendars.ts'
import { courses } from './courses.ts'
import { dataSets } from './dataSets.ts'
import { devices } from './devices.ts'
import { files } from './files.ts'
import { films } from './films.ts'
import { htmlCode } from './htmlCode.ts'
import { miniApps } from './miniApps.ts'
import { pluginLinks } from './pluginLinks.ts'
import { roomPictures } from './roomPictures.ts'
import { session } from './session.ts'
import { settings } from './settings.ts'
import { signInServers } from './signInServers.ts'
import { singleSignOn } from './singleSignOn.ts'
import { subtitles } from './subtitles.ts'
import { videoCalls } from './videoCalls.ts'
import { workbench } from './workbench.ts'
import { zip } from './zip.ts'

/**
 * A route answers by ending `res` itself; nothing that it returns is sent.
 */
export interface Exchange {
  req: IncomingMessage
  res: ServerResponse
  /**
   * The full address, with the tenant's origin in front of what was requested.
   */
  url: URL
  // biome-ignore lint/suspicious/noExplicitAny: whatever a client sends
  body: any
  /**
   * Undefined when no session was recognised. Routes that need a member have to check this
   * themselves.
   */
  userId: number | undefined
}
export interface Route {
  method: 'GET' | 'POST' | 'PUT' | 'DELETE'
  path: RegExp
  /** A key that the address must have, where the client has a page of its own on the same path. */
  query?: string
  /**
   * A returned promise is awaited, so its rejection is answered like a thrown error.
   */
  answer(exchange: Exchange): void | Promise<void>
}

/**
 * The order counts where two routes fit the same request, as the first one found answers it.
 */
export const routes = (tenant: TenantContext): Route[] =>
  [
    settings,
    session,
    singleSignOn,
    accounts,
    actingAs,
    calendars,
    courses,
    dataSets,
    devices,
    files,
    films,
    htmlCode,
    miniApps,
    pluginLinks,
    roomPictures,
    signInServers,
    subtitles,
    videoCalls,
    workbench,
    zip,
  ].flatMap((domain) => domain(tenant))
