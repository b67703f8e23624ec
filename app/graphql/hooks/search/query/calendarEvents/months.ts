import { isEqual } from 'es-toolkit'
import type { SearchForEventsQuery } from '~/graphql/gql/generated'

export type FoundEvent = NonNullable<SearchForEventsQuery['searchForEvents']>[number]

interface Answer {
  /** Such as "3-2027". */
  month: string
  /** Grows from request to request. */
  asked: number
  events: readonly FoundEvent[]
}

/** What the server has told of a calendar. */
export interface HeldMonths {
  months: ReadonlyMap<string, Answer>
  /** Each event once, as the newest request found it: it may stand in several months, or have moved to another one. */
  events: ReadonlyMap<number, { asked: number; event: FoundEvent }>
}

export const noMonths: HeldMonths = { months: new Map(), events: new Map() }

/** Puts an answer in the place of the one held for its month, unless that was asked for later. Equal events stay the same. */
export function takeMonth(held: HeldMonths, { month, asked, events: found }: Answer): HeldMonths {
  const before = held.months.get(month)
  if (before && before.asked > asked) return held
  const events = new Map(held.events)
  const known = found.map((event) => {
    const copy = events.get(event.id)
    return copy && isEqual(copy.event, event) ? copy.event : event
  })
  const ids = new Set(found.map(({ id }) => id))
  // Deleted, or moved elsewhere. In the second case another month may know more already.
  for (const event of before?.events ?? [])
    if (!ids.has(event.id) && events.get(event.id)?.event === event) events.delete(event.id)
  for (const event of known) if ((events.get(event.id)?.asked ?? 0) <= asked) events.set(event.id, { asked, event })
  return { months: new Map(held.months).set(month, { month, asked, events: known }), events }
}
