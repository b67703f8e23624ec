/*
 * Declares that the field holds text and has no toWritten.
 */
import type { FieldDefinition } from '../FieldDefinition'

export const altPostIdDefinition: FieldDefinition<string> = { holds: 'text', toWritten: null }
