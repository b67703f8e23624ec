/*
 * Replaces one key of a field as a whole. The value isn't merged with what the key held, so
 * whoever sets `options` or `label` here has to pass the complete object.
 */
import { useMemo } from 'react'
import { changeField } from './changeField'
import { useFormBuilderContext } from './FormBuilderContext'
import type { BuilderField } from './FormState'

interface FieldChange<Key extends keyof BuilderField> {
  fieldId: BuilderField['id']
  key: Key
  value: BuilderField[Key]
}

export function useFormFieldState() {
  const { setFormState } = useFormBuilderContext()
  return useMemo(
    () => ({
      setFormField: <Key extends keyof BuilderField>({ fieldId, key, value }: FieldChange<Key>) =>
        setFormState(changeField(fieldId, () => ({ [key]: value }))),
    }),
    [setFormState],
  )
}
