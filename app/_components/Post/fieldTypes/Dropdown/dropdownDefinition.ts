import type { FieldDefinition } from '../FieldDefinition'

export const dropdownDefinition: FieldDefinition<string> = { holds: 'value', toWritten: null }
