import { Checkbox, FieldGroup } from 'kits/form-controls/formControlsIndex'
import { useFormOptionsState } from '../FormBuilderContext/useFormOptionsState'

const switches = [
  ['disableMentions', 'Hide mention field'],
  ['disableHashtags', 'Hide hashtag field'],
  ['disableGlobalAttachments', 'Disable global attachments'],
] as const

/** What posts of this form leave out. */
export function FormOptionsSettings() {
  const { formOptions, setFormOptions } = useFormOptionsState()
  return (
    <FieldGroup label="Additional form options">
      {switches.map(([formOption, label]) => (
        <Checkbox
          key={formOption}
          name={formOption}
          label={label}
          inlineLabel
          variant="check"
          padded
          checked={!!formOptions[formOption]}
          onChange={({ target }) => setFormOptions({ formOption, formOptionValue: target.checked })}
        />
      ))}
    </FieldGroup>
  )
}
