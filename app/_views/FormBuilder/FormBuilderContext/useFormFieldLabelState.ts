/*
 * Writes one label text of a field into the form. The update spreads the latest label first, so
 * the texts for the other places stay when one of them is typed.
 */
import { useMemo } from 'react'
import { changeField } from './changeField'
import { useFormBuilderContext } from './FormBuilderContext'
import type { BuilderField, FieldLabelType } from './FormState'

interface LabelChange {
  fieldId: BuilderField['id']
  labelType: FieldLabelType
  labelText: string
}

export function useFormFieldLabelState() {
  const { setFormState } = useFormBuilderContext()
  return useMemo(
    () => ({
      setFormFieldLabel: ({ fieldId, labelType, labelText }: LabelChange) =>
        setFormState(changeField(fieldId, ({ label }) => ({ label: { ...label, [labelType]: labelText } }))),
    }),
    [setFormState],
  )
}
