import { useTranslate } from '~/_translate/useTranslate'
import type { FieldComponentProps } from '../FieldComponentProps'
import { getDropdownOptions } from './getDropdownOptions'

/** What a drop-down offers. The blank choice has a name too, or nobody could tell it to a screen reader's user. */
export function useDropdownChoices({ values, options }: Pick<FieldComponentProps<string>, 'values' | 'options'>) {
  const none = useTranslate({ id: 'none', defaultText: 'None' })
  return getDropdownOptions({ values, fieldOptions: options }).map(({ label, value }) => ({
    label: label || none,
    value,
  }))
}
