/*
 * Passes on the schema's enumerations and gives each admin level its label; a level without one
 * fails to compile.
 */
import type { AdminLevel } from './schemaEnumerations'

export { AdminLevel, EntityType, NotificationKind, SearchEntityType, UserAttributeSource } from './schemaEnumerations'

export const adminLevelLabels: Readonly<Record<AdminLevel, string>> = {
  app: 'App Admin',
  none: 'Member',
  super: 'Super Admin',
  team: 'Team Admin',
}
