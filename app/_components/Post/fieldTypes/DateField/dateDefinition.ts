/*
 * Describes date fields, which hold a single number.
 */
import type { FieldDefinition } from '../FieldDefinition'

export const dateDefinition: FieldDefinition<number> = { holds: 'value', toWritten: null }
