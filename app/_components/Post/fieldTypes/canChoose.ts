import type { FormField } from './FieldComponentProps'
import { definitionOf } from './fieldDefinitions'

type Settings = Partial<Pick<FormField, 'type' | 'values' | 'options'>>

const choicesOf = (field: Settings) => definitionOf(field.type)?.choices?.(field) ?? true

/** The data set from which members choose in a field. Only the server knows how many values it has. */
export function dataSetOf(field: Settings) {
  const choices = choicesOf(field)
  return typeof choices === 'object' ? choices.dataSetId : undefined
}

/**
 * Whether a field can be filled: some offer nothing to choose yet, and don't count as required until they do. `count` is that of
 * its data set; without it nobody knows, and the answer is undefined.
 */
export function canChoose(field: Settings, count?: number | null) {
  const choices = choicesOf(field)
  if (typeof choices === 'boolean') return choices
  return count == null ? undefined : count > 0
}
