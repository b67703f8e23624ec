/*
 * Defines the field type whose value is rich text in a string.
 */
import type { FieldDefinition } from '../FieldDefinition'

export const textareaDefinition: FieldDefinition<string> = { holds: 'richText', toWritten: null }
