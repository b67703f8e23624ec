import type { EventTime } from '~/_helpers/time/eventTime'
import type { Choice } from './formatListing'

/** What the server tells of a typed post, and the time of a scheduled draft. Instants count in unix seconds. */
export interface SectionProps {
  status?: string | null
  dueDate?: number | null
  datetime?: EventTime | null
  bedrooms?: Choice
  baths?: Choice
  price?: Choice
  scheduledTime?: number | null
}
