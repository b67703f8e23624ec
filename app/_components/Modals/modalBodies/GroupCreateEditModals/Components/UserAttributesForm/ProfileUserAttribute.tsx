/*
 * Edits a rule about one profile field, with a select for the field and a text input for its
 * values; both write through useChangeRule. Fields that the group's rules use already stay in the
 * list but are disabled. When the group has too many values, the number of values in this rule is
 * shown below.
 */
import { DebouncedInput, Select } from 'kits/form-controls/formControlsIndex'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { useGroupModalContext } from '~/_components/Modals/modalBodies/GroupCreateEditModals/Context/GroupModalContextProvider'
import { countValues } from '~/_components/Modals/modalBodies/GroupCreateEditModals/getGroupParams'
import { Translate } from '~/_translate/Translate'
import { useProfileFieldsDropdownOptions } from '~/graphql/hooks/forms/query/useProfileFieldsDropdownOptions'
import { useAvailableProfileAttributes } from './Helpers/useAvailableProfileAttributes'
import { type RuleEditorProps, useChangeRule } from './useChangeRule'

/** The fields to choose from. One that the profile's form doesn't tell of, or not yet, goes by its own name. */
function useFieldOptions(name: string) {
  const { state } = useGroupModalContext()
  const { data: fields } = useProfileFieldsDropdownOptions()
  // Looks at all rules of the group, the edited one included, so the rule's own field is disabled
  // as well while it stays selected.
  const { userAttributesInUse } = useAvailableProfileAttributes({ prevState: state.userAttributes })
  const options = fields.map(({ label, value }) => ({
    value: value ?? '',
    label: `${label ?? ''} (${value})`,
    disabled: userAttributesInUse.includes(value ?? ''),
  }))
  // A rule named `port` that matches no field gets an extra option `port`, as the select would
  // otherwise have none for its value. A rule without a name needs no such option.
  const isKnown = !name || options.some(({ value }) => value === name)
  return isKnown ? options : [...options, { value: name, label: name, disabled: true }]
}

/** Members by what their profile says. */
export function ProfileUserAttribute({ userAttribute }: RuleEditorProps) {
  const { name, value } = userAttribute
  // The flag comes from the context and is the same for each rule, while the number in the message
  // counts this rule's values only, with 0 for an empty one.
  const { hasTooManyAttributeValues } = useGroupModalContext()
  const change = useChangeRule(userAttribute)
  return (
    <>
      <Select
        label={<Translate id="profile_field" />}
        options={useFieldOptions(name)}
        value={name}
        onChange={({ target }) => change({ name: String(target.value) })}
      />
      <DebouncedInput
        padded={false}
        label={<Translate id="value_to_filter" />}
        value={value}
        onChange={(value) => change({ value })}
      />
      {hasTooManyAttributeValues && (
        <ErrorMessageBox>
          <Translate id="total_values" extraProps={{ total: (value && countValues(value)) || 0 }} />
        </ErrorMessageBox>
      )}
    </>
  )
}
