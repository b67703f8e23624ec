import { mergeEntries, nameEntries } from '~/_components/RecordForm/mergeEntries'
import type { RecordRules } from '~/_components/RecordForm/takeOverChanges'
import { mergeLists } from '~/_components/TypeSettings/mergeLists'
import type { TypeSettings } from '~/_components/TypeSettings/TypeSettingsForm'
import type { SyncSettingRecord } from '~/graphql/hooks/settings/query/useExternalSyncSettings'

/** How the directory is reached. */
export interface SyncValues {
  type: string
  authServerId: number | null
  settings: TypeSettings
  /** Some stored ones were never set up. */
  hasSettings: boolean
}
/** Kept with the settings of every type, each with the phrase of its box. */
export const skippedDeletions = {
  skipDeleteOrphanedLocalUsers: 'skip_delete_orphaned_local_users',
  skipDeleteLocalUsersNoLongerOnRemote: 'skip_delete_local_users_remote',
}
export const newSync: SyncValues = { type: '', authServerId: null, settings: {}, hasSettings: true }
export const syncRules: RecordRules<SyncValues> = {
  records: { settings: { merge: { brands: mergeLists, RFGCompanyId: mergeLists } } },
}
export const toSyncValues = ({ type, authServerId, typeSpecificProps }: SyncSettingRecord): SyncValues => ({
  type: type ?? '',
  authServerId: authServerId ?? null,
  settings: typeSpecificProps ?? {},
  hasSettings: !!typeSpecificProps,
})

/** An attribute of the directory, and the field of the profile that it fills. */
export interface AttributeMapping {
  id: string
  profileFormKey: string
  syncKey: string
  required: boolean
  /** Its keys are the support's own. */
  custom: boolean
}
export interface MappingValues {
  userAttributes: AttributeMapping[]
}
export const isIncompleteMapping = ({ profileFormKey, syncKey }: AttributeMapping) => !profileFormKey || !syncKey
const isSameMapping = (one: AttributeMapping, other: AttributeMapping) =>
  one.profileFormKey === other.profileFormKey && one.syncKey === other.syncKey && one.required === other.required
export const mappingRules: RecordRules<MappingValues> = {
  merge: { userAttributes: mergeEntries(isSameMapping, undefined, { keepsChanged: true }) },
}
export const toMappingValues = ({ userAttributes }: SyncSettingRecord): MappingValues => ({
  userAttributes: nameEntries(
    (userAttributes ?? []).map(({ profileFormKey, syncKey, required, custom }) => ({
      profileFormKey,
      syncKey,
      required: !!required,
      custom: !!custom,
    })),
    ({ profileFormKey }) => profileFormKey,
  ),
})

/** Whom of the directory the synchronisation leaves out. */
export interface ExclusionRule {
  id: string
  type: string
  matchType: string
  rule: string
}
export interface ExclusionValues {
  userExclusionOptions: ExclusionRule[]
}
export const isIncompleteRule = ({ type, matchType, rule }: ExclusionRule) => !type || !matchType || !rule
const textOf = ({ type, matchType, rule }: Omit<ExclusionRule, 'id'>) => JSON.stringify([type, matchType, rule])
export const exclusionRules: RecordRules<ExclusionValues> = {
  merge: {
    userExclusionOptions: mergeEntries((one, other) => textOf(one) === textOf(other), undefined, {
      keepsChanged: true,
    }),
  },
}
export const toExclusionValues = ({ userExclusionOptions }: SyncSettingRecord): ExclusionValues => ({
  userExclusionOptions: nameEntries(
    (userExclusionOptions ?? []).map(({ type, matchType, rule }) => ({ type, matchType, rule })),
    textOf,
  ),
})
