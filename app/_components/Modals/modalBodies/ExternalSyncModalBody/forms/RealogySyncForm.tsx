/*
 * Edits a list of brands, a dataset ID and a tick box. `brands` is the same key as in the form for
 * Realogy companies and falls under the same merge rule in `syncRules`.
 */
import { Checkbox, Input } from 'kits/form-controls/formControlsIndex'
import { SettingsFields } from '~/_components/TypeSettings/SettingsFields'
import { TextsPicker } from '~/_components/TypeSettings/TextsPicker'
import { type TypeSettingsFormProps, textField, tickBox } from '~/_components/TypeSettings/TypeSettingsForm'

export const RealogySyncForm = (form: TypeSettingsFormProps) => (
  <SettingsFields>
    <TextsPicker label="Brands" texts={form.state.brands} onChange={(brands) => form.setState({ brands })} />
    <Input {...textField(form, 'roleDatasetId', 'Role Dataset ID')} />
    <Checkbox {...tickBox(form, 'syncCorporateStaff', 'Sync corporate staff')} />
  </SettingsFields>
)
