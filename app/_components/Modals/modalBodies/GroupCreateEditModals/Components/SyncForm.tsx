/*
 * Links a group to its counterpart in an outside directory through a synchronisation and an
 * external identifier. The choices live in the shared state of the group dialog, while the
 * synchronisations come from a query. The type of the chosen one decides how the identifier is
 * labelled and whether the kind of group is asked for. For an existing group the fields are
 * disabled and the toggle for the kind is left out.
 */
import { DebouncedInput, FieldGroup, Select } from 'kits/form-controls/formControlsIndex'
import { Loader } from 'kits/loaders/loaderIndex'
import { Column, T4 } from 'kits/settings-theme/themeIndex'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import { ChoiceToggles } from '~/_components/Toggles/ChoiceToggles'
import { Translate } from '~/_translate/Translate'
import { useSyncConfigs } from '~/graphql/hooks/sync/query/useSyncConfigs'
import { useGroupModalContext } from '../Context/GroupModalContextProvider'
import { SyncConfigType, SyncGroupType } from '../types'

/** How each directory calls what tells its groups apart. */
const identifierNames: Record<string, string> = {
  [SyncConfigType.google]: 'Group email',
  [SyncConfigType.Azure]: 'Object ID',
}

/**
 * SyncForm shows this only for a new group whose synchronisation is of the LDAP type.
 */
function SyncGroupTypeToggle() {
  const { state, setState } = useGroupModalContext()
  return (
    <FieldGroup noBorder label={<Translate id="type" />}>
      <ChoiceToggles
        labels={SyncGroupType} // each is the id of its phrase, too
        selected={state.syncGroupType}
        onChange={(syncGroupType) => setState(() => ({ syncGroupType }))}
      />
    </FieldGroup>
  )
}

/** Which group of which outside directory this one mirrors. */
export function SyncForm() {
  // Choosing a synchronisation also sets syncGroupType back to `ou`, so a kind picked for the one
  // before doesn't stay. The chosen value is made a number again, because the lookup below
  // compares ids strictly.
  const { state, setState, isNew } = useGroupModalContext()
  // Synchronisations that are there take precedence, even during another load or after an error.
  // Without them the loader is shown while loading, and otherwise the failure with a way to retry.
  const { data: configs, loading, error, refetch } = useSyncConfigs()
  // Finds nothing while the list is loading or when the stored id isn't in it. The identifier is
  // then labelled `DN`, as it is for each type that identifierNames leaves out.
  const config = configs?.find(({ id }) => id === state.syncSettingId)
  const configType = config?.type ?? ''
  return (
    <>
      <T4 as="h3">
        <Translate id="sync" />
      </T4>
      <FieldGroup>
        <Column gap={1} style={{ padding: '0.5rem' }}>
          {configs ? (
            <Select
              label="Select sync"
              options={configs.map(({ id, name, isActive }) => ({
                value: id,
                label: `${name} (${isActive ? 'Active' : 'Inactive'})`,
              }))}
              value={config?.id ?? ''}
              disabled={!isNew}
              onChange={({ target }) =>
                setState(() => ({ syncSettingId: Number(target.value), syncGroupType: SyncGroupType.ou }))
              }
            />
          ) : loading ? (
            <Loader isRelative size={40} text={<Translate id="loading_syncs" />} />
          ) : (
            <ReadFailure error={error} onRetry={refetch} />
          )}
          {isNew && configType === SyncConfigType.ldap && <SyncGroupTypeToggle />}
          <DebouncedInput
            padded={false}
            label={
              <>
                <Translate id="external_identifier" /> ({identifierNames[configType] ?? 'DN'})
              </>
            }
            value={state.externalIdentifier}
            disabled={!isNew}
            onChange={(externalIdentifier) => setState(() => ({ externalIdentifier }))}
          />
        </Column>
      </FieldGroup>
    </>
  )
}
