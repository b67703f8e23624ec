import { formatDisplayText } from 'kits/session-native/addresses'

type Choice = string | { label: string }

interface DropdownField {
  /** As a list or as one text; a text that looks like a number comes as one. */
  values?: Choice[] | string | number | boolean | null
  fieldOptions?: { blankOption?: unknown } | null
}

/** Lists may hold records in place of texts. */
export const toChoiceText = (choice: Choice) => (choice as { label?: string } | null)?.label ?? (choice as string)

function getChoices(values: DropdownField['values']) {
  if (Array.isArray(values)) return values.map(toChoiceText).map((value) => ({ label: value, value }))
  if (values === undefined || values === null) return []
  return `${values}`.split(',').map((value) => ({ label: formatDisplayText(value), value }))
}

/** The choices of a drop-down field. Posts hold the pieces of its text as they are, blanks included. */
export function getDropdownOptions({ values, fieldOptions }: DropdownField) {
  const options = getChoices(values)
  return Number(fieldOptions?.blankOption) === 1 ? [{ label: '', value: '' }, ...options] : options
}
