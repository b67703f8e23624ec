/*
 * Edits who may see a collection. A checkbox decides whether it is shown to all; while it is off,
 * one picker edits those allowed and another those excluded. The controls read from the settings
 * context and write back partial changes, so each names only the fields it owns. Ticking the
 * checkbox therefore hides the pickers without sending emptied lists.
 */
import { Checkbox, FieldGroup } from 'kits/form-controls/formControlsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { Translate } from '~/_translate/Translate'
import { SearchEntityType } from '~/types/typesIndex'
import { useChangeConfig, useCollectionConfig } from './CollectionSettingsContext'

const Column = styled('div')({ display: 'flex', flexDirection: 'column', gap: '1rem', maxWidth: '28rem' })

interface AudiencePickerProps {
  label: string
  users: 'usersAllowed' | 'usersBlacklist'
  groups: 'groupsAllowed' | 'groupsBlacklist'
}

/**
 * The picker handles one mixed list while the config keeps users and groups apart. They are joined
 * for display and split again by `type` on every change. Both lists are written each time, so
 * removing the last entry sends two empty lists, and an entry of any other type would end up in
 * neither.
 */
function AudiencePicker({ label, users, groups }: AudiencePickerProps) {
  const value = useCollectionConfig((config) => [...config[users], ...config[groups]])
  const change = useChangeConfig()
  return (
    <AsyncSearchAutoComplete
      multiple
      type={SearchEntityType.userAndGroup}
      label={label}
      value={value}
      onStateChange={(chosen) =>
        change(() => ({
          [users]: chosen.filter(({ type }) => type === 'user'),
          [groups]: chosen.filter(({ type }) => type === 'group'),
        }))
      }
    />
  )
}

/** Whom the collection is for. */
export function SecuritySettings() {
  const isForAll = useCollectionConfig(({ showToAll }) => showToAll)
  const change = useChangeConfig()
  return (
    <FieldGroup label={<Translate id="security_settings" />}>
      <Column>
        <Checkbox
          inlineLabel
          label={<Translate id="collection_show_to_all" />}
          checked={isForAll}
          onChange={(_, showToAll) => change(() => ({ showToAll }))}
        />
        {!isForAll && (
          <>
            <AudiencePicker label="Show this collection to" users="usersAllowed" groups="groupsAllowed" />
            <AudiencePicker label="except for:" users="usersBlacklist" groups="groupsBlacklist" />
          </>
        )}
      </Column>
    </FieldGroup>
  )
}
