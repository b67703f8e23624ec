import { FieldGroup } from 'kits/form-controls/formControlsIndex'
import { Translate } from '~/_translate/Translate'
import type { BuilderField } from '../FormBuilderContext'
import { formFieldOptionSettingsMap } from './formFieldOptionsSettings/formFieldOptionSettingsMap'

/** What only fields of this type have to set. */
export function FormFieldCardOptions({ field: { id, type, options, values } }: { field: BuilderField }) {
  const Settings = formFieldOptionSettingsMap[type]
  if (!Settings) return null
  return (
    <FieldGroup label={<Translate id="custom_settings" defaultText="Custom settings" />}>
      <Settings options={options} fieldId={id} values={values} />
    </FieldGroup>
  )
}
