/*
 * Tells those who keep and send posts what an event is made of, which parts a required one lacks,
 * and why a complete one can't be published.
 */
import { endsBeforeStart } from '~/_helpers/time/eventTime'
import type { Phrase } from '~/_translate/useTranslate'
import type { FieldDefinition } from '../FieldDefinition'
import type { EventDatetimeValue } from './EventDatetimeValue'

export const endsTooEarly: Phrase = { id: 'event_ends_before_start', defaultText: 'The event ends before it starts' }

export const eventDatetimeDefinition: FieldDefinition<EventDatetimeValue> = {
  holds: 'record',
  toWritten: null,
  // null says that there is no end or lockout
  findEmptyKeys: (event) => Object.entries(event).flatMap(([key, value]) => (value === undefined ? key : [])),
  // pickEnd lets such an end through.
  findFault: (event) => (endsBeforeStart(event) ? endsTooEarly : undefined),
}
