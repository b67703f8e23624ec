/*
 * Declares that a checkbox holds a value and has no toWritten.
 */
import type { FieldDefinition } from '../FieldDefinition'

export const checkboxDefinition: FieldDefinition<boolean> = { holds: 'value', toWritten: null }
