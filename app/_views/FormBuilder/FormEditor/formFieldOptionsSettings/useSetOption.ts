/*
 * Binds the setter of the builder's state to one field, so that a settings component passes only
 * the name and the value of an option.
 */
import type { BuilderField } from '~/_views/FormBuilder/FormBuilderContext'
import { useFormFieldSettingsState } from '~/_views/FormBuilder/FormBuilderContext/useFormFieldSettingsState'

/** Writes the settings of one field. */
export function useSetOption(fieldId: BuilderField['id']) {
  const { setFormFieldSetting } = useFormFieldSettingsState()
  return (settingName: string, settingValue: unknown) => setFormFieldSetting({ fieldId, settingName, settingValue })
}
