/*
 * Describes the field to the form builder, without search rules or a sample.
 */
import type { FieldInBuilder } from '../FieldInBuilder'

export const prerequisitesInBuilder: FieldInBuilder = {
  label: { id: 'prereq_ids' },
  settings: 'DefaultOption',
  defaultSearchRule: 'none',
  searchRules: [],
  sample: null,
}
