import type { FieldDefinition } from '../FieldDefinition'
import type { DataItem } from './dataSet'

export const datasetSelectDefinition: FieldDefinition<string, DataItem[]> = {
  holds: 'names',
  toWritten: (items) => items.map(({ value }) => value).join(','),
}
