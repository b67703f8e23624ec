import { FieldGroup, RadioGroup } from 'kits/form-controls/formControlsIndex'
import { Translate } from '~/_translate/Translate'
import { FormFieldSecurity } from '~/types/FormFieldType'
import type { BuilderField } from '../FormBuilderContext'
import { useFormFieldState } from '../FormBuilderContext/useFormFieldState'

const { all, owners_only, owners_only_view, owners_only_create_edit } = FormFieldSecurity

/** Both are stored as one value. */
const SecurityScope = { createEdit: 'createEdit', view: 'view' } as const
type SecurityScope = keyof typeof SecurityScope

const ownersOnlyIn: Record<SecurityScope, unknown[]> = {
  createEdit: [owners_only, owners_only_create_edit],
  view: [owners_only, owners_only_view],
}

const getCompositeSecurityValue = (isOwnersOnly: Record<SecurityScope, boolean>) => {
  if (isOwnersOnly.createEdit) return isOwnersOnly.view ? owners_only : owners_only_create_edit
  return isOwnersOnly.view ? owners_only_view : all
}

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
  const isOwnersOnly = {
    createEdit: ownersOnlyIn.createEdit.includes(security),
    view: ownersOnlyIn.view.includes(security),
  }
  return (
    <FieldGroup label={<Translate id="form_field_set_security" />}>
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
    </FieldGroup>
  )
}
