/*
 * Edits whom a contact button writes to and what it says. The record is the field's value, while
 * the button text is also kept locally, so that it can be typed before anybody is chosen and joins
 * the record with the choice.
 */
import { FieldGroup, Input } from 'kits/form-controls/formControlsIndex'
import { useMemo, useState } from 'react'
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { SearchEntityType } from '~/types/typesIndex'
import type { FieldFaceProps } from '../FieldComponentProps'
import { useFieldValue } from '../useFieldValue'
import { type ContactRecord, fromEntity, isContact, toEntity } from './ContactRecord'

export function ContactAddEditMode({ label, required, padded, ...props }: FieldFaceProps<ContactRecord | null>) {
  const [value, change] = useFieldValue(props)
  /** What the button is to say, until somebody is chosen whom it writes to. */
  const [buttonLabel, setButtonLabel] = useState(value?.button_label)
  const contact = isContact(value) ? value : null
  const chosen = useMemo(() => (contact ? [toEntity(contact)] : []), [contact])

  const handleChoice = ([entity]: SearchEntity[]) => {
    // Later spreads win: an existing contact's button text goes over the local one, then the new
    // type, id and name go over the old. fromEntity gives no button_label, so a text like "Ask us"
    // survives a change of contact.
    if (entity) return change({ button_label: buttonLabel, ...contact, ...fromEntity(entity) })
    // Taking the contact away drops the text as well, and the input shows "Contact" again.
    setButtonLabel(undefined)
    change(null)
  }
  const handleButtonLabel = (button_label: string) => {
    setButtonLabel(button_label)
    // Without a contact the text stays local, so that typing alone doesn't store a record that
    // names nobody.
    if (contact) change({ ...contact, button_label })
  }
  return (
    <FieldGroup label={label?.input} required={!!required} padded={padded}>
      <AsyncSearchAutoComplete
        label={label?.inputSearch}
        padded
        type={SearchEntityType.userAndRoom}
        value={chosen}
        onStateChange={handleChoice}
      />
      <Input
        label={label?.buttonLabelLabel}
        value={(contact ? contact.button_label : buttonLabel) ?? 'Contact'}
        onChange={({ target }) => handleButtonLabel(target.value)}
      />
    </FieldGroup>
  )
}
