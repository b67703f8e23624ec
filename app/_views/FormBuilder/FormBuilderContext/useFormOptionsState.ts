/*
 * Reads the form's options and sets one at a time. The setter spreads the latest options, not the
 * drawn formOptions, so two calls in a row both count. It is memoised, while the object returned
 * around it is new at each draw.
 */
import { useMemo } from 'react'
import { useFormBuilderContext, useFormState } from './FormBuilderContext'
import type { FormState } from './FormState'

interface OptionChange<Option extends keyof FormState['options']> {
  formOption: Option
  formOptionValue: FormState['options'][Option]
}

export function useFormOptionsState() {
  const { setFormState } = useFormBuilderContext()
  const formOptions = useFormState(({ options }) => options)
  const operations = useMemo(
    () => ({
      setFormOptions: <Option extends keyof FormState['options']>({
        formOption,
        formOptionValue,
      }: OptionChange<Option>) =>
        setFormState(({ options }) => ({ options: { ...options, [formOption]: formOptionValue } })),
    }),
    [setFormState],
  )
  return { formOptions, ...operations }
}
