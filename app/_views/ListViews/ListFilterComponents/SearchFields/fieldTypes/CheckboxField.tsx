/*
 * Edits a field that holds its ticked options as one text, joined by "||". The text in
 * `activeFields` is the only state: it is split at each render and written anew at each click.
 */
import { formatDisplayText } from 'kits/content/formatDisplayText'
import { Checkbox, FieldGroup } from 'kits/form-controls/formControlsIndex'
import { ownValue } from 'kits/react-tools/ownValue'
import { Column } from 'kits/settings-theme/themeIndex'
import { getFieldOptions } from '~/_components/Search/SearchContext'
import { decodeEscapes } from '~/_helpers/location/searchValue'
import type { SearchFieldProps } from '../SearchFieldProps'

/** One box for each option. A single one goes by the name of the field. */
export function CheckboxField({ name, label, values, activeFields, onChange }: SearchFieldProps) {
  // "a||b" gives two options. The filter drops the empty text that splitting "" would leave.
  const ticked = String(ownValue(activeFields, name) || '')
    .split('||')
    .filter(Boolean)
  const toggle = (option: string, isTicked: boolean) => {
    // Taking the option out first prevents duplicates. Ticking "a" in "b||c" gives "b||c||a", and
    // unticking the last one gives "".
    const others = ticked.filter((other) => other !== option)
    onChange({ name, value: (isTicked ? [...others, option] : others).join('||') })
  }
  const options = getFieldOptions(values)
  const boxes = options.map((option) => (
    <Checkbox
      key={option}
      inlineLabel
      label={options.length > 1 ? formatDisplayText(decodeEscapes(option)) : label}
      checked={ticked.includes(option)}
      onChange={(_, isTicked) => toggle(option, isTicked)}
    />
  ))
  return boxes.length > 1 ? (
    <FieldGroup noBorder label={label}>
      <Column>{boxes}</Column>
    </FieldGroup>
  ) : (
    boxes
  )
}
