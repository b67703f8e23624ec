import { pick } from 'es-toolkit'
import type { RecordRules } from '~/_components/RecordForm/takeOverChanges'
import type { PluginDetails } from '~/graphql/hooks/plugins/pluginsHooksIndex'

/** A member or a group of an audience. The server adds their names. */
export interface AudienceEntry {
  id: number
  type: string
  [name: string]: unknown
}

/** Whom a plugin is for. */
export interface AudienceRules {
  security: string
  includeUserGroupIds: AudienceEntry[]
  excludeUserGroupIds: AudienceEntry[]
}

/** What is written of a plugin. */
export interface PluginValues {
  /** Nearly always a record. */
  // biome-ignore lint/suspicious/noExplicitAny: each type of plugin has options of its own
  options: any
  acl: AudienceRules
  label: string
}

/** What the options of a type have to do with each other. Else each is a value by itself. */
export type PluginRules = RecordRules<PluginValues>

/** As the server has them; each may be missing. */
export type StoredPlugin = Partial<Pick<PluginDetails, 'options' | 'acl' | 'label'>>

/** Fills in what a type's editor takes for granted. */
export type ReadOptions = (options: PluginValues['options']) => PluginValues['options']

const forEverybody: AudienceRules = { security: 'all', includeUserGroupIds: [], excludeUserGroupIds: [] }

const entriesOf = (list: unknown): AudienceEntry[] => (Array.isArray(list) ? list : [])

export const readAudience = (acl: NonNullable<StoredPlugin['acl']>): AudienceRules => ({
  security: acl.security ?? forEverybody.security,
  includeUserGroupIds: entriesOf(acl.includeUserGroupIds),
  excludeUserGroupIds: entriesOf(acl.excludeUserGroupIds),
})

export const readPlugin = ({ options, acl, label }: StoredPlugin, readOptions: ReadOptions): PluginValues => ({
  options: readOptions(options ?? {}),
  acl: acl ? readAudience(acl) : forEverybody,
  label: label ?? '',
})

/** Names aren't stored, and what is neither member nor group stays as it is. */
const toStoredEntry = (entry: AudienceEntry) =>
  entry.type === 'user' || entry.type === 'group' ? pick(entry, ['id', 'type']) : entry

export const toStoredAudience = ({ security, includeUserGroupIds, excludeUserGroupIds }: AudienceRules) => ({
  security,
  includeUserGroupIds: includeUserGroupIds.map(toStoredEntry),
  excludeUserGroupIds: excludeUserGroupIds.map(toStoredEntry),
})

/** Another audience than a list of members and groups needs no lists. */
export const withoutIdleLists = (rules: AudienceRules): AudienceRules =>
  rules.security === 'custom' ? rules : { ...forEverybody, security: rules.security }
