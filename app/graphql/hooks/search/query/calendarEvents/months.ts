import { isEqual, union, unionBy } from 'es-toolkit'
import type { SearchForEventsQuery } from '~/graphql/gql/generated'

type Entry = NonNullable<SearchForEventsQuery['searchForEvents']>[number]
export type FoundEvent = Entry & { startTimestamp: number; room: NonNullable<Entry['room']> }
const hasPlace = (event: Entry): event is FoundEvent => event.startTimestamp != null && event.room != null

interface Answer<Event = Entry> {
  /** Grows from request to request. */
  asked: number
  events: readonly Event[]
}

/** What the server has told of one calendar. */
export interface HeldMonths {
  /** Without one, it holds the events of all rooms. */
  roomId?: number
  months: ReadonlyMap<string, Answer<FoundEvent>>
  /** Each event once, as the newest request found it: it may stand in several months, or have moved to another one. */
  copies: ReadonlyMap<number, { asked: number; event: FoundEvent }>
  /** In the order in which they were met, as the folders: it decides their colours. */
  rooms: readonly FoundEvent['room'][]
  folderIds: readonly number[]
}

export const noMonths = (roomId?: number): HeldMonths => ({
  roomId,
  months: new Map(),
  copies: new Map(),
  rooms: [],
  folderIds: [],
})

/** Puts an answer in the place of the one held for its month, unless that was asked for later. Equal events stay the same. */
export function takeMonth(held: HeldMonths, month: string, { asked, events: found }: Answer): HeldMonths {
  const before = held.months.get(month)
  if (before && before.asked > asked) return held
  const copies = new Map(held.copies)
  const events = found.filter(hasPlace).map((event) => {
    const copy = copies.get(event.id)
    const same = copy && isEqual(copy.event, event) ? copy.event : event
    if (!copy || copy.asked <= asked) copies.set(event.id, { asked, event: same })
    return same
  })
  const ids = new Set(events.map(({ id }) => id))
  // Events that are here no more were deleted or moved: the copies of other months are outdated too, unless they know more.
  for (const event of before?.events ?? [])
    if (!ids.has(event.id) && copies.get(event.id)?.event === event) copies.delete(event.id)
  const folderIds = events.flatMap(({ folderId }) => folderId ?? []).sort((a, b) => a - b)
  return {
    ...held,
    months: new Map(held.months).set(month, { asked, events }),
    copies,
    rooms: unionBy(
      held.rooms,
      events.map(({ room }) => room),
      ({ id }) => id,
    ),
    folderIds: union(held.folderIds, folderIds),
  }
}
