/*
 * Sets up contact fields for the form builder, without search rules or a sample.
 */
import type { FieldInBuilder } from '../FieldInBuilder'

export const contactInBuilder: FieldInBuilder = {
  label: { id: 'contact' },
  settings: 'DefaultOption',
  defaultSearchRule: 'none',
  searchRules: [],
  sample: null,
}
