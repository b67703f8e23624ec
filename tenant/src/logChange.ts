/*
 * Appends an entry to the tenant's audit log and adds its id and time itself.
 */
import type { TenantContext } from './context.ts'
import type { AuditLogEntry } from './data/auditLog.ts'
import { now } from './now.ts'

/** Notes what an administrator has changed. */
export function logChange({ data }: TenantContext, entry: Omit<AuditLogEntry, 'id' | 'timestamp'>) {
  // Ids count from 1 and stay unique as long as no entry is removed.
  data.auditLog.push({ ...entry, id: data.auditLog.length + 1, timestamp: now() })
}
