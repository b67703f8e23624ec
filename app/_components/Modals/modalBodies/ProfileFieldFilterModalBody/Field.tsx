/*
 * Draws one chosen field as a select above a text input, with a button that removes both. It keeps
 * no state: the text is looked up in the shared filter by the field's value, and each change goes
 * back there under the same value.
 */
import { Input, Select } from 'kits/form-controls/formControlsIndex'
import { Row, styled } from 'kits/settings-theme/themeIndex'
import { RemoveButton } from '~/_components/Buttons'
import { useTranslate } from '~/_translate/useTranslate'
import type { ProfileFieldOption } from '~/graphql/hooks/forms/query/useProfileFieldsDropdownOptions'
import { useProfileFieldFilterContext } from './ProfileFieldFilterContext'

/**
 * Without a minWidth of 0 a flex item doesn't get narrower than its content, and a long field name
 * could push the remove button out of the row.
 */
const Inputs = styled('div')({ display: 'flex', flex: 1, flexDirection: 'column', gap: '0.5rem', minWidth: 0 })

/** A field of the profile, and what is searched for in it. */
export function Field({ label, value }: ProfileFieldOption) {
  const { selectableFields, searchValues, onUpdateField, onUpdateSearchValue, onRemoveField } =
    useProfileFieldFilterContext()
  // Fields without a label go by their value, here as in the options below. The name also tells
  // the inputs and remove buttons of several rows apart for screen readers.
  const name = label || value
  return (
    <Row>
      <Inputs>
        <Select
          aria-label={useTranslate({ id: 'profile_field' })}
          options={selectableFields.map((field) => ({ ...field, label: field.label || field.value }))}
          value={value}
          onChange={({ target }) => onUpdateField(value, String(target.value))}
        />
        <Input
          aria-label={name}
          placeholder={useTranslate({ id: 'search' })}
          value={searchValues[value] ?? ''}
          onChange={({ target }) => onUpdateSearchValue(value, target.value)}
        />
      </Inputs>
      <RemoveButton name={name} onClick={() => onRemoveField(value)} />
    </Row>
  )
}
