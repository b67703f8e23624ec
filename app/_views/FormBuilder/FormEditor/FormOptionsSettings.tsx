import { Checkbox, FieldGroup } from 'kits/form-controls/formControlsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useFormOptionsState } from '../FormBuilderContext/useFormOptionsState'

const Column = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.5rem' })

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
      <Column>
        {switches.map(([formOption, label]) => (
          <Checkbox
            key={formOption}
            name={formOption}
            label={label}
            inlineLabel
            variant="check"
            checked={!!formOptions[formOption]}
            onChange={({ target }) => setFormOptions({ formOption, formOptionValue: target.checked })}
          />
        ))}
      </Column>
    </FieldGroup>
  )
}
