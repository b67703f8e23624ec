import { formatDisplayText } from 'kits/content/formatDisplayText'
import { getDropdownOptions } from '~/_helpers/getDropdownOptions'
import { useTranslate } from '~/_translate/useTranslate'
import type { FieldComponentProps } from '../FieldComponentProps'

/**
 * What a drop-down offers, and the chosen value if that has left the form since. The blank choice has a name too, or
 * nobody could tell it to a screen reader's user.
 */
export function useDropdownChoices(
  { values, options }: Pick<FieldComponentProps<string>, 'values' | 'options'>,
  chosen?: string,
) {
  const none = useTranslate({ id: 'none', defaultText: 'None' })
  const choices = getDropdownOptions({ values, fieldOptions: options }).map(({ label, value }) => ({
    label: label || none,
    value,
  }))
  const isGone = chosen && !choices.some(({ value }) => value === `${chosen}`) // may be stored as a number
  return isGone ? [...choices, { label: formatDisplayText(chosen), value: chosen }] : choices
}
