import { Input } from 'kits/form-controls/Input'
import type { FieldFaceProps } from '../FieldComponentProps'
import { useFieldValue } from '../useFieldValue'
import { isTaken } from './keystrokes'

export function InputFormFieldAddEditMode({
  label,
  options,
  required,
  padded,
  validationRegex,
  ...props
}: FieldFaceProps<string, string | number>) {
  const [value, change] = useFieldValue(props)
  const text = String(value ?? '')
  return (
    <Input
      label={label?.input}
      required={!!required}
      padded={padded}
      prefix={options?.prefix}
      value={text}
      spellCheck={!validationRegex}
      onChange={({ target }) => isTaken(target.value, text, validationRegex) && change(target.value)}
    />
  )
}
