/*
 * Describes the checkbox to the form builder, without any search rule.
 */
import type { FieldInBuilder } from '../FieldInBuilder'

export const checkboxInBuilder: FieldInBuilder = {
  label: { id: 'checkbox' },
  settings: 'DefaultOption',
  defaultSearchRule: null,
  searchRules: [],
  sample: { savedValue: 1 },
}
