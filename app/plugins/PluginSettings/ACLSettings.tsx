import { Checkbox, CheckboxVariant, FieldGroup, Select } from 'kits/form-controls/formControlsIndex'
import { FadeIn } from 'kits/settings-theme/FadeIn'
import { Column } from 'kits/settings-theme/themeIndex'
import { useMemo, useState } from 'react'
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { getSearchUserOrUserGroupEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { SearchEntityType } from '~/types/typesIndex'
import { ACLOptions } from './ACLOptions'
import { chooseEntries, chooseSecurity } from './chooseAudience'
import { usePluginSettings } from './PluginSettingsContext'

interface AudiencePickerProps {
  list: 'includeUserGroupIds' | 'excludeUserGroupIds'
  label: string
}

function AudiencePicker({ list, label }: AudiencePickerProps) {
  const { acl, storedACL, setACL } = usePluginSettings()!
  const entries = acl[list]
  const value = useMemo(
    () => entries.map(getSearchUserOrUserGroupEntity).filter((entity) => entity !== null),
    [entries],
  )
  return (
    <AsyncSearchAutoComplete
      label={label}
      multiple
      type={SearchEntityType.userAndGroup}
      value={value}
      onStateChange={(chosen) =>
        setACL((before) => ({ ...before, [list]: chooseEntries(before[list], storedACL?.[list] ?? [], chosen) }))
      }
    />
  )
}

function SecuritySettings() {
  const { acl, storedACL, setACL } = usePluginSettings()!
  return (
    <FieldGroup label="Security settings">
      <Column as={FadeIn} gap={1}>
        <Select
          label="Who can see this plugin"
          options={[...ACLOptions]}
          value={acl.security}
          onChange={({ target }) => setACL((before) => chooseSecurity(before, storedACL, String(target.value)))}
        />
        {acl.security === 'custom' && (
          <Column as={FadeIn} gap={1}>
            <AudiencePicker label="Turn this plugin on for" list="includeUserGroupIds" />
            <AudiencePicker label="except for:" list="excludeUserGroupIds" />
          </Column>
        )}
      </Column>
    </FieldGroup>
  )
}

/** Whom the plugin is for. */
export function ACLSettings() {
  const [isShown, setIsShown] = useState(false)
  return (
    <>
      <Checkbox
        variant={CheckboxVariant.switch}
        inlineLabel
        label="Show security settings"
        checked={isShown}
        onChange={(_, value) => setIsShown(value)}
      />
      {isShown && (
        <FadeIn>
          <SecuritySettings />
        </FadeIn>
      )}
    </>
  )
}
