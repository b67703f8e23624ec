/*
 * Sets up data set fields for the form builder, with a sample of one item.
 */
import type { FieldInBuilder } from '../FieldInBuilder'

export const datasetSelectInBuilder: FieldInBuilder = {
  label: { id: 'multi_field_autoselect' },
  settings: 'DataSetOptionsSettings',
  defaultSearchRule: 'dataset_select',
  searchRules: ['dataset_select', 'none'],
  sample: { savedValue: [{ value: 1, name: 'Data Item' }] },
}
