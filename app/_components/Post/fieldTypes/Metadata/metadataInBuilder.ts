/*
 * Describes the metadata field to the form builder, without search rules or a sample.
 */
import type { FieldInBuilder } from '../FieldInBuilder'

export const metadataInBuilder: FieldInBuilder = {
  label: { id: 'metadata' },
  settings: 'DefaultOption',
  defaultSearchRule: null,
  searchRules: [],
  sample: null,
}
