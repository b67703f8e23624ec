/*
 * Offers the search rules that suit a field's type as radio buttons and writes the chosen one to
 * the field's searchRules. The options come from a hook shared by type, and the form state holds
 * the choice, so nothing is kept here.
 */
import { RadioGroup } from 'kits/form-controls/formControlsIndex'
import { Translate } from '~/_translate/Translate'
import type { BuilderField } from '../FormBuilderContext'
import { useFormFieldState } from '../FormBuilderContext/useFormFieldState'
import { DetailsGroup } from './DetailsGroup'
import { useFormFieldSearchSettingsOptions } from './useFormFieldSearchSettingsOptions'

/** Whether posts can be searched by the field, and how. */
export function FormFieldSearchSettings({ field: { id, type, searchRules } }: { field: BuilderField }) {
  const { setFormField } = useFormFieldState()
  const options = useFormFieldSearchSettingsOptions().getSearchOptions({ type })
  // Some types may have no search options; the group is then left out, heading included. Both
  // hooks run before this return, so their order stays the same.
  if (!options) return null
  return (
    <DetailsGroup label={<Translate id="form_builder_dropdown_appear_in_search" />}>
      <RadioGroup
        options={options.map(({ id: phraseId, label, value }) => ({
          value,
          label: <Translate id={phraseId} defaultText={label} />,
        }))}
        value={searchRules ?? ''}
        onChange={(_, value) => setFormField({ fieldId: id, key: 'searchRules', value })}
      />
    </DetailsGroup>
  )
}
