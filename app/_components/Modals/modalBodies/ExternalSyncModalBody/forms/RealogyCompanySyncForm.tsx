/*
 * Edits two lists of texts and a tick box. The keys `brands` and `RFGCompanyId` are named in
 * `syncRules` as well, where they get `mergeLists`; under another key a list would lose that rule.
 */
import { Checkbox } from 'kits/form-controls/formControlsIndex'
import { SettingsFields } from '~/_components/TypeSettings/SettingsFields'
import { TextsPicker } from '~/_components/TypeSettings/TextsPicker'
import { type TypeSettingsFormProps, tickBox } from '~/_components/TypeSettings/TypeSettingsForm'

export const RealogyCompanySyncForm = (form: TypeSettingsFormProps) => (
  <SettingsFields>
    <TextsPicker label="Brands" texts={form.state.brands} onChange={(brands) => form.setState({ brands })} />
    <TextsPicker
      label="RFG Company ID"
      texts={form.state.RFGCompanyId}
      onChange={(RFGCompanyId) => form.setState({ RFGCompanyId })}
    />
    <Checkbox {...tickBox(form, 'cacheRequests', 'Cache requests')} />
  </SettingsFields>
)
