import type { ComponentType } from 'react'
import type { BuilderField, FieldOptions } from '~/_views/FormBuilder/FormBuilderContext'

export interface OptionsSettingsProps {
  options?: FieldOptions
  fieldId: BuilderField['id']
  /** The choices of a drop-down. */
  values?: unknown
}

/** By the type of the field; null for those without settings. */
export const formFieldOptionSettingsMap: Readonly<Record<string, ComponentType<OptionsSettingsProps> | null>> = {}
