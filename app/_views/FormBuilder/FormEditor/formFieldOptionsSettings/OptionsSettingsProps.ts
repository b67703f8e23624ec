import type { BuilderField, FieldOptions } from '~/_views/FormBuilder/FormBuilderContext'

export interface OptionsSettingsProps {
  options?: FieldOptions
  fieldId: BuilderField['id']
  /** The choices of a drop-down. */
  values?: unknown
}
