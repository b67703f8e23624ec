/*
 * Looks up the settings component for the field's type and draws it inside a collapsible-style
 * details group, handing it the field's options, id and values.
 */
import { Translate } from '~/_translate/Translate'
import type { BuilderField } from '../FormBuilderContext'
import { DetailsGroup } from './DetailsGroup'
import { DefaultOption } from './formFieldOptionsSettings/DefaultOption'
import { formFieldOptionSettingsMap } from './formFieldOptionsSettings/formFieldOptionSettingsMap'

/** What only fields of this type have to set. */
export function FormFieldCardOptions({ field: { id, type, options, values } }: { field: BuilderField }) {
  // The default stands in only for undefined, so a type without an entry gets DefaultOption, while
  // an entry of null gets past it and draws nothing.
  const { [type]: Settings = DefaultOption } = formFieldOptionSettingsMap
  if (!Settings) return null
  return (
    <DetailsGroup label={<Translate id="custom_settings" defaultText="Custom settings" />}>
      <Settings options={options} fieldId={id} values={values} />
    </DetailsGroup>
  )
}
