/*
 * Makes up a log of 410 changes, drawn at random from a few templates, that ends at the present.
 * It is built backwards from now and then reversed, so callers get the oldest entry first, with
 * ids rising from 1.
 */
import { now } from '../now.ts'
import { createRandom } from './createRandom.ts'

export interface AuditLogEntry {
  id: number
  userId: number
  action: string
  object: 'user' | 'room' | 'folder' | 'form' | 'settings' | 'unknown'
  logData: unknown
  /** Unix seconds. */
  timestamp: number
}

const changes: Pick<AuditLogEntry, 'action' | 'object' | 'logData'>[] = [
  { action: 'create', object: 'user', logData: { groups: ['Crew'] } },
  { action: 'disable', object: 'user', logData: { reason: 'left the company' } },
  { action: 'create', object: 'room', logData: { name: 'Lifeboat drill', visibility: 'private' } },
  { action: 'update', object: 'room', logData: { writing: { from: 'everybody', to: 'owners' } } },
  { action: 'delete', object: 'folder', logData: { name: 'Old rosters', posts: 12 } },
  { action: 'update', object: 'form', logData: { field: 'berth', required: true } },
  { action: 'update', object: 'settings', logData: { name: { from: 'Nordlicht Staff', to: 'Nordlicht Crew' } } },
  { action: 'create', object: 'folder', logData: { name: 'Choir' } },
]
const ENTRIES = 410

/** Some have happened in the same second. */
export function createAuditLog(): AuditLogEntry[] {
  const random = createRandom(410)
  let timestamp = now()
  const newestFirst = Array.from({ length: ENTRIES }, (_, at) => {
    // Every fifth step leaves the time as it was, so the entry at 5 has the timestamp of the one
    // at 4.
    if (at % 5) timestamp -= random(20_000)
    return { id: ENTRIES - at, userId: 1 + random(4), ...changes[random(changes.length)]!, timestamp }
  })
  // The spread above copies only the top level; without the clone, changing an entry's `logData`
  // would change the template in `changes`.
  return structuredClone(newestFirst.reverse())
}
