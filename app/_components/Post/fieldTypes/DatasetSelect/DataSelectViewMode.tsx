/*
 * Lists the names of the chosen data items as lines of text under the field's label.
 */
import { TextBody } from 'kits/settings-theme/themeIndex'
import type { FieldComponentProps } from '../FieldComponentProps'
import { ViewLabel } from '../ViewLabel'
import type { DataItem } from './dataSet'

export function DataSelectViewMode({
  label,
  savedValue,
}: Pick<FieldComponentProps<string, DataItem[]>, 'label' | 'savedValue'>) {
  // A value that is no array, or an empty one, leaves out the label as well.
  if (!Array.isArray(savedValue) || !savedValue.length) return null
  return (
    <div>
      <ViewLabel>{label?.post}</ViewLabel>
      {savedValue.map(({ name, value }) => (
        <TextBody key={value}>{name}</TextBody>
      ))}
    </div>
  )
}
