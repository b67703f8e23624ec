import { mergeNamedEntries, nameEntries } from '~/_components/RecordForm/mergeNamedEntries'
import { noList } from '~/_components/RecordForm/noList'
import type { RecordRules } from '~/_components/RecordForm/takeOverChanges'
import { isSecretSetting } from '~/_components/TypeSettings/isSecretSetting'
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
  records: { settings: { merge: { brands: mergeLists, RFGCompanyId: mergeLists }, isSecret: isSecretSetting } },
}
export const toSyncValues = ({ type, authServerId, typeSpecificProps }: SyncSettingRecord): SyncValues => ({
  type: type ?? '',
  authServerId: authServerId ?? null,
  settings: typeSpecificProps ?? {},
  hasSettings: !!typeSpecificProps,
})

/** A list that is written row by row. */
export interface RowValues<Row> {
  rows: Row[]
}

/** An attribute of the directory, and the field of the profile that it fills. */
export interface AttributeMapping {
  id: string
  profileFormKey: string
  syncKey: string
  required: boolean
  /** Its keys are the support's own. */
  custom: boolean
}
export const isIncompleteMapping = ({ profileFormKey, syncKey }: AttributeMapping) => !profileFormKey || !syncKey
const fieldOf = ({ profileFormKey }: Pick<AttributeMapping, 'profileFormKey'>) => profileFormKey
export const mappingRules: RecordRules<RowValues<AttributeMapping>> = {
  merge: { rows: mergeNamedEntries<AttributeMapping>(fieldOf) },
}
export const toMappingValues = ({
  userAttributes,
}: Pick<SyncSettingRecord, 'userAttributes'>): RowValues<AttributeMapping> => ({
  rows: userAttributes
    ? nameEntries(
        userAttributes.map(({ profileFormKey, syncKey, required, custom }) => ({
          profileFormKey,
          syncKey,
          required: !!required,
          custom: !!custom,
        })),
        fieldOf,
      )
    : noList,
})

/** Whom of the directory the synchronisation leaves out. */
export interface ExclusionRule {
  id: string
  type: string
  matchType: string
  rule: string
}
export const isIncompleteRule = ({ type, matchType, rule }: ExclusionRule) => !type || !matchType || !rule
/** All of it: a rule that is changed counts as another one. */
const textOf = ({ type, matchType, rule }: Omit<ExclusionRule, 'id'>) => JSON.stringify([type, matchType, rule])
export const exclusionRules: RecordRules<RowValues<ExclusionRule>> = {
  merge: { rows: mergeNamedEntries<ExclusionRule>(textOf) },
}
export const toExclusionValues = ({
  userExclusionOptions,
}: Pick<SyncSettingRecord, 'userExclusionOptions'>): RowValues<ExclusionRule> => ({
  rows: userExclusionOptions
    ? nameEntries(
        userExclusionOptions.map(({ type, matchType, rule }) => ({ type, matchType, rule })),
        textOf,
      )
    : noList,
})
