/*
 * Lets super administrators page backwards through the audit log, newest entries first.
 */
import type { TenantContext } from '../../context.ts'
import type { AuditLogEntry } from '../../data/auditLog.ts'
import { administratorsOnly } from '../accountRights.ts'

interface Question extends Partial<Pick<AuditLogEntry, 'userId' | 'action' | 'object'>> {
  cursor?: number
  take?: number
  timestampStart?: number
  timestampEnd?: number
}

export const auditLog = ({ data }: TenantContext) => {
  const forSuperAdministrators = administratorsOnly(data, 'super')
  return {
    getAuditLogEntries: forSuperAdministrators(({ input }: { input: Question }) => {
      const { cursor, take = 25, userId, action, object, timestampStart = 0, timestampEnd = Infinity } = input
      // A filter that isn't given compares the entry with itself and so passes. Both ends of the
      // time span are included.
      const entries = data.auditLog.filter(
        (entry) =>
          entry.userId === (userId ?? entry.userId) &&
          entry.action === (action ?? entry.action) &&
          entry.object === (object ?? entry.object) &&
          entry.timestamp >= timestampStart &&
          entry.timestamp <= timestampEnd,
      )
      // The cursor is an id, and only smaller ones follow. With ids 1 to 60 stored in ascending
      // order, the first page holds 60 to 36, and cursor 36 gives 35 to 11. The total stays 60, as
      // it is counted before the cursor applies.
      const older = entries.filter(({ id }) => id < (cursor ?? Infinity))
      return { auditLogEntries: older.slice(-take).reverse(), totalEntryCount: entries.length }
    }),
  }
}
