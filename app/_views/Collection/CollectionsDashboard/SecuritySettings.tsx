import { Checkbox, FieldGroup } from 'kits/form-controls/formControlsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useMemo } from 'react'
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { Translate } from '~/_translate/Translate'
import { SearchEntityType } from '~/types/typesIndex'
import { useCollectionConfig } from './CollectionSettingsContext'

const Column = styled('div')({ display: 'flex', flexDirection: 'column', gap: '1rem', maxWidth: '28rem' })

interface AudiencePickerProps {
  label: string
  users: 'usersAllowed' | 'usersBlacklist'
  groups: 'groupsAllowed' | 'groupsBlacklist'
}

function AudiencePicker({ label, users, groups }: AudiencePickerProps) {
  const { config, change } = useCollectionConfig()
  const { [users]: members, [groups]: memberGroups } = config
  const value = useMemo(() => [...members, ...memberGroups], [members, memberGroups])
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
  const { config, change } = useCollectionConfig()
  return (
    <FieldGroup label={<Translate id="security_settings" />}>
      <Column>
        <Checkbox
          inlineLabel
          label={<Translate id="collection_show_to_all" />}
          checked={config.showToAll}
          onChange={(_, showToAll) => change(() => ({ showToAll }))}
        />
        {!config.showToAll && (
          <>
            <AudiencePicker label="Show this collection to" users="usersAllowed" groups="groupsAllowed" />
            <AudiencePicker label="except for:" users="usersBlacklist" groups="groupsBlacklist" />
          </>
        )}
      </Column>
    </FieldGroup>
  )
}
