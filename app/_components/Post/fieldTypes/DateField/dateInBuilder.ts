/*
 * Sets up date fields for the form builder, searched by range unless set otherwise, with a sample
 * date.
 */
import type { FieldInBuilder } from '../FieldInBuilder'
import { fromDate } from '../sampleTime'

export const dateInBuilder: FieldInBuilder = {
  label: { id: 'date' },
  settings: 'DateOptionsSettings',
  defaultSearchRule: 'range',
  searchRules: ['range', 'none'],
  sample: { savedValue: fromDate },
}
