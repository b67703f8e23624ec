import { Select } from 'kits/form-controls/formControlsIndex'
import { formatDisplayText } from 'kits/session-native/addresses'
import { ValidationWrapper } from '~/_components/Post/ValidationWrapper'
import type { FieldFaceProps } from '../FieldComponentProps'
import { useFieldValue } from '../useFieldValue'
import { useDropdownChoices } from './useDropdownChoices'

export function DropdownAddEditMode({
  name = '',
  label,
  values,
  options,
  required,
  padded,
  ...props
}: FieldFaceProps<string>) {
  const [value, change] = useFieldValue(props)
  const shown = value ?? options?.default_value ?? ''
  const choices = useDropdownChoices({ values, options })
  // the post keeps a choice that has left the form since
  const isGone = shown && !choices.some((choice) => choice.value === shown)
  return (
    <ValidationWrapper inputName={name}>
      <Select
        label={label?.input}
        required={!!required}
        padded={padded}
        options={isGone ? [...choices, { label: formatDisplayText(shown), value: shown }] : choices}
        value={shown}
        onChange={({ target }) => change(String(target.value))}
      />
    </ValidationWrapper>
  )
}
