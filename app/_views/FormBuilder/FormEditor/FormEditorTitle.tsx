import { useMemo } from 'react'
import { useFormOptionsState } from '../FormBuilderContext/useFormOptionsState'
import { FormFieldCard } from './FormFieldCard'

/** The title of posts: no field of the form, though it has a card like one. */
export function FormEditorTitle() {
  const {
    formOptions: { titleLabel },
    setFormOptions,
  } = useFormOptionsState()
  const field = useMemo(
    () => ({ id: 'title', name: 'title', type: 'title', label: { input: titleLabel ?? '' }, options: {} }),
    [titleLabel],
  )
  return (
    <FormFieldCard
      field={field}
      onFieldLabelChange={({ labelText }) => setFormOptions({ formOption: 'titleLabel', formOptionValue: labelText })}
    />
  )
}
