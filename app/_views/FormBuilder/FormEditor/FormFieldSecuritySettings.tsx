/*
 * Shows two radio groups, one for creating and editing and one for viewing, each choosing between
 * all and owners only. The field stores both answers as a single security value, which is split
 * into one flag per scope for display and put together again on each change.
 */
import { RadioGroup } from 'kits/form-controls/formControlsIndex'
import { Translate } from '~/_translate/Translate'
import { FormFieldSecurity } from '~/types/FormFieldType'
import type { BuilderField } from '../FormBuilderContext'
import { getCompositeSecurityValue, getOwnersOnly, SecurityScope } from '../FormBuilderContext/fieldSecurity'
import { useFormFieldState } from '../FormBuilderContext/useFormFieldState'
import { DetailsGroup } from './DetailsGroup'

const { all, owners_only } = FormFieldSecurity

/**
 * The scope is also the key under which its flag is read and written, so an entry here has to
 * match what getOwnersOnly returns.
 */
const scopes = [
  { scope: SecurityScope.createEdit, label: <Translate id="create_edit" /> },
  { scope: SecurityScope.view, label: <Translate id="view" /> },
]
const options = [
  { value: all, label: <Translate id="all" /> },
  { value: owners_only, label: <Translate id="owners_only" /> },
]

/** Who gets the field in posts: all, or only those who look after the room. */
export function FormFieldSecuritySettings({ field: { id, security } }: { field: BuilderField }) {
  const { setFormField } = useFormFieldState()
  // A change copies these flags and replaces one. With both scopes open to all, choosing owners
  // only for view gives true for view and leaves createEdit false.
  const isOwnersOnly = getOwnersOnly(security)
  return (
    <DetailsGroup label={<Translate id="form_field_set_security" />}>
      {scopes.map(({ scope, label }) => (
        <RadioGroup
          key={scope}
          label={label}
          padded
          name={`${scope}-${id}`} // the page may show several cards
          options={options}
          value={isOwnersOnly[scope] ? owners_only : all}
          onChange={(_, value) =>
            setFormField({
              fieldId: id,
              key: 'security',
              value: getCompositeSecurityValue({ ...isOwnersOnly, [scope]: value === owners_only }),
            })
          }
        />
      ))}
    </DetailsGroup>
  )
}
