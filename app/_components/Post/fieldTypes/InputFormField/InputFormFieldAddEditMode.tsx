import { Input } from 'kits/form-controls/Input'
import type { InputEvent } from 'react'
import type { FieldFaceProps } from '../FieldComponentProps'
import { useFieldValue } from '../useFieldValue'
import { DIGITS, isTaken } from './keystrokes'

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
  const accepts = (next: string) => isTaken(next, text, validationRegex)
  /** Refused here, a key leaves the caret where it is, and what follows goes to the right place. */
  const handleBeforeInput = (event: InputEvent<HTMLInputElement>) => {
    const { value, selectionStart, selectionEnd } = event.currentTarget
    const entered = event.data.replace(/[\r\n]/g, '') // as the field does with what is pasted
    const next = value.slice(0, selectionStart ?? 0) + entered + value.slice(selectionEnd ?? 0)
    if (!accepts(next)) event.preventDefault()
  }
  return (
    <Input
      label={label?.input}
      required={!!required}
      padded={padded}
      prefix={options?.prefix}
      value={text}
      spellCheck={!validationRegex}
      inputMode={validationRegex === DIGITS ? 'numeric' : undefined}
      onBeforeInput={handleBeforeInput}
      onChange={({ target }) => accepts(target.value) && change(target.value)}
    />
  )
}
