/*
 * Describes drop-down fields, which have something to choose once one of their options has a
 * label.
 */
import { getDropdownOptions } from '~/_helpers/getDropdownOptions'
import type { FieldDefinition } from '../FieldDefinition'

export const dropdownDefinition: FieldDefinition<string> = {
  holds: 'value',
  toWritten: null,
  // the blank one fills nothing
  choices: ({ values }) => getDropdownOptions({ values }).some(({ label }) => label),
}
