import type { WrappedFieldProps } from 'kits/form-controls/formControlsIndex'
import { useEffect } from 'react'
import type { EditorEngine } from './engine/EditorEngine'

/**
 * Makes the text a field for screen readers, with the caption and error of the form's field. An element with the id `hint`
 * tells more of its keys.
 */
export function useFieldAttributes(
  engine: EditorEngine | undefined,
  field: WrappedFieldProps,
  placeholder: string,
  hint: string,
) {
  const { required, 'aria-label': name = placeholder, 'aria-labelledby': labelledBy } = field
  const { 'aria-describedby': error, 'aria-invalid': invalid } = field
  const describedBy = error ? `${error} ${hint}` : hint
  useEffect(() => {
    if (!engine) return
    const attributes = {
      role: 'textbox',
      'aria-multiline': true,
      'aria-placeholder': placeholder,
      'aria-label': labelledBy ? undefined : name,
      'aria-labelledby': labelledBy,
      'aria-describedby': describedBy,
      'aria-invalid': invalid,
      'aria-required': required,
    }
    for (const [name, value] of Object.entries(attributes))
      if (value) engine.area.setAttribute(name, String(value))
      else engine.area.removeAttribute(name)
  }, [engine, required, labelledBy, describedBy, invalid, placeholder, name])
}
