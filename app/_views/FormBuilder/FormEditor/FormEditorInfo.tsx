/*
 * Edits the name, description, type and options of a form, each change going straight into the
 * builder's state. A reserved name is reported next to its input but is stored there nonetheless.
 */
import { Input } from 'kits/form-controls/formControlsIndex'
import { useState } from 'react'
import { Card } from '~/_components/FormElements/Card'
import { Translate } from '~/_translate/Translate'
import { isHiddenName, reservedName } from '~/graphql/hooks/forms/hiddenForms'
import { useFormBuilderContext, useFormState } from '../FormBuilderContext'
import { FormOptionsSettings } from './FormOptionsSettings'
import { FormTypeSelect } from './FormTypeSelect'

/** What holds for the whole form. */
export function FormEditorInfo() {
  const { setFormState } = useFormBuilderContext()
  const { name, description, type } = useFormState(({ name, description, type }) => ({ name, description, type }))
  // Name and type as they were at the first render; later renders don't change them. A form that
  // already has a reserved name shows no error until it is renamed, and typing "profile" as a type
  // doesn't make the select vanish halfway.
  const [before] = useState({ name, type })
  return (
    <Card>
      <Input
        label={<Translate id="form_name_input" defaultText="Form name" />}
        value={name}
        validationError={name !== before.name && isHiddenName(name) ? reservedName : null}
        onChange={({ target }) => setFormState(() => ({ name: target.value }))}
      />
      <Input
        label={<Translate id="form_description_input" defaultText="Form description" />}
        value={description}
        onChange={({ target }) => setFormState(() => ({ description: target.value }))}
      />
      {before.type !== 'profile' && <FormTypeSelect />}
      <FormOptionsSettings />
    </Card>
  )
}
