import { formatDisplayText } from 'kits/content/formatDisplayText'

type Choice = string | { label: string }

interface DropdownField {
  /** As a list or as one text; a text that looks like a number comes as one. */
  values?: Choice[] | string | number | boolean | null
  fieldOptions?: { blankOption?: unknown } | null
}

/** Lists may hold records in place of texts. */
export const toChoiceText = (choice: Choice) => (choice as { label?: string } | null)?.label ?? (choice as string)

function getChoices(values: DropdownField['values']) {
  if (values === undefined || values === null) return []
  const choices = Array.isArray(values) ? values.map(toChoiceText) : `${values}`.split(',')
  return choices.map((value) => ({ label: formatDisplayText(value), value }))
}

/** The choices of a drop-down field. Posts hold the pieces of its text as they are, blanks included. */
export function getDropdownOptions({ values, fieldOptions }: DropdownField) {
  const options = getChoices(values)
  return Number(fieldOptions?.blankOption) === 1 ? [{ label: '', value: '' }, ...options] : options
}
