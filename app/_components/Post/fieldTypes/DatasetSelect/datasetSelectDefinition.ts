/*
 * Describes data set fields: how their items are written as text, and from which data set they are
 * chosen.
 */
import type { FieldDefinition } from '../FieldDefinition'
import type { DataItem } from './dataSet'

export const datasetSelectDefinition: FieldDefinition<string, DataItem[]> = {
  holds: 'names',
  // Items with the values 1 and 2 become "1,2"; the names are left out.
  toWritten: (items) => items.map(({ value }) => value).join(','),
  choices({ options }) {
    const dataSetId = Number(options?.data_set_id)
    // An id that is missing, zero or unreadable gives false.
    return !!dataSetId && { dataSetId }
  },
}
