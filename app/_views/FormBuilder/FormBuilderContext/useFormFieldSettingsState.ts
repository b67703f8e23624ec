/*
 * Changes a field's options through changeField, where each setter works from the latest options
 * and not from those last drawn. Setting one option takes the same path as setting several, so
 * both drop keys in the same way.
 */
import { omit, omitBy } from 'es-toolkit'
import { useMemo } from 'react'
import { changeField } from './changeField'
import { useFormBuilderContext } from './FormBuilderContext'
import type { BuilderField, FieldOptions } from './FormState'

interface OfField {
  fieldId: BuilderField['id']
}

/** Changes the settings of a field, and leaves those alone that it doesn't name. One that is set to no value goes. */
export function useFormFieldSettingsState() {
  const { setFormState } = useFormBuilderContext()
  return useMemo(() => {
    // With options { a: 1, b: 2 }, adding { b: undefined, c: 3 } leaves { a: 1, c: 3 }. Only
    // undefined drops a key: null, false and '' are kept as values.
    const setFormFieldMultipleSettings = ({
      fieldId,
      additionalOptions,
    }: OfField & { additionalOptions: FieldOptions }) =>
      setFormState(
        changeField(fieldId, ({ options }) => ({
          options: omitBy({ ...options, ...additionalOptions }, (value) => value === undefined),
        })),
      )
    return {
      setFormFieldMultipleSettings,
      setFormFieldSetting: ({
        fieldId,
        settingName,
        settingValue,
      }: OfField & { settingName: string; settingValue: unknown }) =>
        setFormFieldMultipleSettings({ fieldId, additionalOptions: { [settingName]: settingValue } }),
      deleteFormFieldSettings: ({ fieldId, keysToDelete }: OfField & { keysToDelete: string[] }) =>
        setFormState(changeField(fieldId, ({ options }) => ({ options: omit(options, keysToDelete) }))),
    }
  }, [setFormState])
}
