import type { WrappedFieldProps } from 'kits/form-controls/formControlsIndex'
import { useEffect } from 'react'
import type { EditorEngine } from './engine/EditorEngine'

/** Ties caption and error of the form's field to the text, for screen readers. */
export function useFieldAttributes(engine: EditorEngine | undefined, field: WrappedFieldProps, placeholder: string) {
  const { required, 'aria-labelledby': labelledBy, 'aria-describedby': describedBy, 'aria-invalid': invalid } = field
  useEffect(() => {
    if (!engine) return
    const attributes = {
      'aria-label': labelledBy ? undefined : placeholder,
      'aria-labelledby': labelledBy,
      'aria-describedby': describedBy,
      'aria-invalid': invalid,
      'aria-required': required,
    }
    for (const [name, value] of Object.entries(attributes))
      if (value) engine.area.setAttribute(name, String(value))
      else engine.area.removeAttribute(name)
  }, [engine, required, labelledBy, describedBy, invalid, placeholder])
}
