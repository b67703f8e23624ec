/*
 * Lets a pattern for a field's input be picked from a list or typed by hand. Both ways write to
 * the field's validationRegex, and whether the hand-typed input shows is worked out from that text
 * alone. Types whose definition has no pattern get nothing.
 */
import { Input, Select } from 'kits/form-controls/formControlsIndex'
import { ownValue } from 'kits/react-tools/ownValue'
import { fieldsInBuilder } from '~/_components/Post/fieldTypes/fieldsInBuilder'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import type { BuilderField } from '../FormBuilderContext'
import { useFormFieldState } from '../FormBuilderContext/useFormFieldState'

/** Posts know these by their exact text. */
const definedOptions = [
  {
    value: '`(.*)`s',
    label: <Translate id="no_validation" defaultText="No validation - all characters allowed" />,
  },
  {
    value: String.raw`/(\d*[.]?\d{0,2}|^$)/`,
    label: <Translate id="validate_decimals" defaultText="Numbers with 2 decimal places" />,
  },
  { value: '/[0-9]*/', label: <Translate id="validate_numbers" defaultText="Only numbers allowed" /> },
]
/**
 * Only a value for the select. It is not stored as a pattern: choosing it clears the pattern
 * instead.
 */
const CUSTOM = 'custom'
const options = [
  ...definedOptions,
  { value: CUSTOM, label: <Translate id="custom_regex" defaultText="Custom RegEx" /> },
]

/** What members may type into the field. */
export function FormFieldValidationSettings({ field: { id, type, validationRegex } }: { field: BuilderField }) {
  const { setFormField } = useFormFieldState()
  const pattern = useTranslate({ id: 'custom_regex', defaultText: 'Custom RegEx' })
  // ownValue looks the type up in the definitions, and a type that isn't there ends here too.
  if (!ownValue(fieldsInBuilder, type)?.hasPattern) return null
  const showCustom = !definedOptions.some(({ value }) => value === validationRegex)
  const set = (value: string) => setFormField({ fieldId: id, key: 'validationRegex', value })
  return (
    <div>
      <Select
        label={<Translate id="validate_input" defaultText="Validate input" />}
        options={options}
        value={showCustom ? CUSTOM : validationRegex!}
        onChange={({ target }) => set(target.value === CUSTOM ? '' : String(target.value))}
      />
      {showCustom && (
        <Input
          marginTop
          aria-label={pattern}
          value={validationRegex ?? ''}
          onChange={({ target }) => set(target.value)}
        />
      )}
    </div>
  )
}
