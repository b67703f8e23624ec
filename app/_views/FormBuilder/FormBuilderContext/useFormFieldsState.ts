import { useMemo } from 'react'
import { useFormBuilderContext } from './FormBuilderContext'
import type { BuilderField } from './FormState'

/** For the list as a whole: its order, what joins it, what goes. */
export function useFormFieldsState() {
  const { setFormState } = useFormBuilderContext()
  return useMemo(
    () => ({
      setFormFields: (update: (formFields: BuilderField[]) => BuilderField[]) =>
        setFormState(({ fields }) => ({ fields: update(fields) })),
    }),
    [setFormState],
  )
}
