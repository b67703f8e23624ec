/*
 * Builds three record forms for one external synchronisation: its connection, its user attribute
 * mappings and its exclusion rules. useSyncPart turns the stored setting into form values and
 * gives useRecordForm a way to read that setting anew, so each part is loaded, compared and saved
 * apart from the others. The connection's save updates a stored synchronisation, or creates one
 * through createOnce where there is none yet. Each save looks for missing values first and throws
 * a MissingValue before its mutation is called.
 */
import { isMatch } from 'es-toolkit/compat'
import { MissingValue } from '~/_components/RecordForm/MissingValue'
import type { Changes } from '~/_components/RecordForm/takeOverChanges'
import { type RecordFormOptions, useRecordForm } from '~/_components/RecordForm/useRecordForm'
import { useCreateExternalSync } from '~/graphql/hooks/settings/mutations/useCreateExternalSync'
import { useUpdateExternalSyncSettings } from '~/graphql/hooks/settings/mutations/useUpdateExternalSyncSettings'
import { useUpdateExternalSyncUserAttributes } from '~/graphql/hooks/settings/mutations/useUpdateExternalSyncUserAttributes'
import { useUpdateExternalSyncUserExclusionOptions } from '~/graphql/hooks/settings/mutations/useUpdateExternalSyncUserExclusionOptions'
import type { SyncSettingRecord } from '~/graphql/hooks/settings/query/useExternalSyncSettings'
import { useReadExternalSyncSettings } from '~/graphql/hooks/settings/query/useReadExternalSyncSettings'
import { answered } from '~/graphql/polyfill/useChange'
import { useCreateOnce } from '~/graphql/polyfill/useCreateOnce'
import { useKeptAsMade } from '~/graphql/polyfill/useKeptAsMade'
import {
  exclusionRules,
  isIncompleteMapping,
  isIncompleteRule,
  mappingRules,
  newSync,
  type SyncValues,
  syncRules,
  toExclusionValues,
  toMappingValues,
  toSyncValues,
} from './syncValues'

/**
 * Made once for the module, as are the two below, so each save that fails for this reason throws
 * the very same object.
 */
const serverMissing = new MissingValue(
  'sync_auth_server_missing',
  'Authentication error is missing. It is required to set up external sync',
)
const mappingIncomplete = new MissingValue(
  'sync_mapping_incomplete',
  'Please make sure your user attribute mapping is correct (user profile attribute is not empty and sync key is not empty)',
)
const ruleIncomplete = new MissingValue(
  'sync_exclusion_incomplete',
  'Please make sure your user exclusion option is correct (type, matchType and rule cannot be empty)',
)

/**
 * `empty` and `rules` go on to useRecordForm as they are; the name, toValues and save are wrapped
 * by useSyncPart first.
 */
interface SyncPart<Values extends object> extends Pick<RecordFormOptions<Values>, 'empty' | 'rules'> {
  name: string
  toValues: (setting: SyncSettingRecord) => Values
  save: (values: Values, changes: Changes<Values>) => Promise<object>
}

/** A part of a synchronisation that is saved by itself. */
function useSyncPart<Values extends object>(
  setting: SyncSettingRecord | undefined,
  { name, toValues, save, ...start }: SyncPart<Values>,
) {
  const { readSyncSetting } = useReadExternalSyncSettings()
  return useRecordForm({
    ...start,
    name: `${name} of sync ${setting?.id ?? 0}`,
    held: setting && toValues(setting),
    read:
      setting &&
      (async () => {
        // The setting may be gone by now. The missing result is then passed on as it is, since
        // toValues needs a record.
        const now = await readSyncSetting(setting.id)
        return now && toValues(now)
      }),
    // The form only learns whether the save went through: an answered object becomes true, while a
    // thrown MissingValue passes on as a rejection.
    save: async (values, { changes }) => !!(await save(values, changes)),
  })
}

/**
 * Tells whether a stored synchronisation is the one that was sent. The settings are matched in
 * part: a stored `{ host: 'a', port: 1 }` fits a sent `{ host: 'a' }`, so properties that only the
 * stored one has don't matter. Stored properties that are null count as an empty object.
 */
const isMade = (
  { type, authServerId, typeSpecificProps }: SyncSettingRecord,
  sent: Pick<SyncValues, 'type' | 'authServerId' | 'settings'>,
) => type === sent.type && authServerId === sent.authServerId && isMatch(typeSpecificProps ?? {}, sent.settings)

/** All that is written in the dialog of a synchronisation. A new one only has `connection`. */
export function useSyncForms(setting?: SyncSettingRecord) {
  // Hooks have to run in every render, so the update hooks get 0 while there is no setting. The
  // connection then takes the path that creates one and leaves its update hook unused.
  const syncSettingId = setting?.id ?? 0
  const { createExternalSync } = useCreateExternalSync()
  const { updateExternalSyncSettings } = useUpdateExternalSyncSettings({ syncSettingId })
  const { updateExternalSyncUserAttributes } = useUpdateExternalSyncUserAttributes({ syncSettingId })
  const { updateExternalSyncUserExclusionOptions } = useUpdateExternalSyncUserExclusionOptions({ syncSettingId })
  const { readSyncSettings, readAuthSetting } = useReadExternalSyncSettings()
  const keepAsMade = useKeptAsMade()
  const createOnce = useCreateOnce(readSyncSettings, isMade)

  const connection = useSyncPart(setting, {
    name: 'connection',
    empty: newSync,
    toValues: toSyncValues,
    rules: syncRules,
    async save({ type, authServerId, settings }, changes) {
      if (!authServerId) throw serverMissing
      // One that was deleted earlier keeps nobody from saving the rest.
      if (changes.authServerId && !(await readAuthSetting(authServerId))) throw serverMissing
      // The type goes only into a creation; an update sends just the settings and the server.
      const sent = { settings, authServerId }
      if (setting) return answered(updateExternalSyncSettings(sent))
      const sync = { ...sent, type }
      // createOnce gets the values along with the call, as isMade needs the type, server and
      // settings to recognise a synchronisation that exists already.
      return createOnce(sync, () => answered(createExternalSync(sync)), keepAsMade)
    },
  })
  const mappings = useSyncPart(setting, {
    name: 'mappings',
    empty: { rows: [] },
    toValues: toMappingValues,
    rules: mappingRules,
    async save({ rows }) {
      // One incomplete row stops the whole save, so the complete rows beside it aren't sent
      // either.
      if (rows.some(isIncompleteMapping)) throw mappingIncomplete
      return answered(updateExternalSyncUserAttributes(rows))
    },
  })
  const exclusions = useSyncPart(setting, {
    name: 'exclusions',
    empty: { rows: [] },
    toValues: toExclusionValues,
    rules: exclusionRules,
    async save({ rows }) {
      if (rows.some(isIncompleteRule)) throw ruleIncomplete
      // The rows go out as one list under a single key, whichever of them was changed.
      return answered(updateExternalSyncUserExclusionOptions({ userExclusionOptions: rows }))
    },
  })
  return { connection, mappings, exclusions }
}
