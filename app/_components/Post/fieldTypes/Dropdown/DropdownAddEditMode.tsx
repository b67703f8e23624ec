/*
 * Edits a drop-down field with a select inside the validation wrapper. useDropdownChoices gets the
 * shown value as well, so that one which the form no longer offers still has an entry in the list.
 */
import { Select } from 'kits/form-controls/formControlsIndex'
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
  // A chosen empty string stays, since ?? moves on to the default only for null and undefined.
  const shown = value ?? options?.default_value ?? ''
  return (
    <ValidationWrapper inputName={name}>
      <Select
        label={label?.input}
        required={!!required}
        padded={padded}
        options={useDropdownChoices({ values, options }, shown)}
        value={shown}
        onChange={({ target }) => change(String(target.value))}
      />
    </ValidationWrapper>
  )
}
