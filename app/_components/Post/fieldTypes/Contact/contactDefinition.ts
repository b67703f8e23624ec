import type { FieldDefinition } from '../FieldDefinition'
import type { ContactRecord } from './ContactRecord'

export const contactDefinition: FieldDefinition<ContactRecord> = {
  holds: 'record',
  toWritten: null,
  // it is complete once somebody is chosen
  findEmptyKeys: (contact) => (['type', 'id'] as const).filter((key) => !contact[key]),
}
