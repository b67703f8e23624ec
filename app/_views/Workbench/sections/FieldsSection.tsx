/*
 * Shows the text inputs and their labels in plain, invalid, inline, dark, disabled and read-only
 * form. Two of them report to state: the search field gets its value back from here, while the
 * debounced one keeps its own text and merely passes it on.
 */
import {
  ClearableInput,
  DebouncedInput,
  FieldGroup,
  Input,
  InputLabel,
  PasswordInput,
  ReadOnlyField,
} from 'kits/form-controls/formControlsIndex'
import { getSystemIcon } from 'kits/icons/iconIndex'
import { T6 } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { Section } from '../Section'

/**
 * One error object for all renders, so the input gets the same reference each time.
 */
const tooShort = new Error('Too short')

export function FieldsSection() {
  const [search, setSearch] = useState('')
  // Printed below the debounced input, which makes the delay visible: the output lags behind the
  // typing. It isn't fed back into the input.
  const [reported, setReported] = useState('')
  return (
    <Section title="Form fields">
      <ClearableInput
        label="Search"
        value={search}
        onInputChange={setSearch}
        showAdornment
        adornment={getSystemIcon('faSearch')}
      />
      <DebouncedInput label="Reported after a pause" onChange={setReported} />
      <T6 as="output">{reported}</T6>
      <PasswordInput label="Secret" padded />
      <Input label="Wrong" required validationError={tooShort} />
      <Input label="Inline" inlineLabel required />
      <Input label="Price" prefix="EUR" type="number" min={0} />
      <Input label="Dark" color="secondary" placeholder="For dark surfaces" />
      <Input label="Disabled" disabled defaultValue="Nobody changes this" />
      <FieldGroup label="Group">
        <InputLabel tooltipInfo="Shown when the icon is pointed at">With an explanation</InputLabel>
        <ReadOnlyField label="Only shown" />
      </FieldGroup>
    </Section>
  )
}
