import { formatDisplayText } from 'kits/session-native/addresses'

interface DropdownField {
  values?: string | string[] | null
  fieldOptions?: { blankOption?: unknown } | null
}

/** The choices of a drop-down field. Posts hold the pieces of its text as they are, blanks included. */
export function getDropdownOptions({ values, fieldOptions }: DropdownField) {
  const options =
    typeof values === 'string'
      ? values.split(',').map((value) => ({ label: formatDisplayText(value), value }))
      : (values ?? []).map((value) => ({ label: value, value }))
  return Number(fieldOptions?.blankOption) === 1 ? [{ label: '', value: '' }, ...options] : options
}
