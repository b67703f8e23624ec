import type { FieldDefinition } from '../FieldDefinition'

/** It only says something. */
export const labelDefinition: FieldDefinition = {
  holds: 'value',
  toWritten: null,
  isForMembers: () => false,
  askedPart: () => null,
}
