import type { FieldDefinition } from '../FieldDefinition'

export const inputDefinition: FieldDefinition<string | number> = {
  holds: 'value',
  toWritten: null,
  // the server fills in a default, and members don't see the field
  isForMembers: ({ default_value }) => !default_value,
}
