interface Wanted {
  pageSize?: number
  cursor?: { page?: number; lastId?: number }
}

/** One page of a list, and the cursor with which the client asks for the next one. */
export function pageOf<Entry extends { id: unknown }>(list: Entry[], { pageSize = 30, cursor }: Wanted) {
  const page = cursor?.page ?? 0
  const end = (page + 1) * pageSize
  const entries = list.slice(page * pageSize, end)
  return { entries, cursor: { page: page + 1, lastId: entries.at(-1)?.id, hasMore: list.length > end } }
}

/**
 * One page of a list whose entries come, move and go while it is read: it goes on behind the one that came last, which is
 * among `all`. Its `page` counts entries.
 */
export function pageBehind<Entry extends { id: number }>(
  list: Entry[],
  all: Entry[],
  order: (a: Entry, b: Entry) => number,
  { pageSize = 30, cursor }: Wanted,
) {
  const sorted = list.toSorted(order)
  const start = cursor?.page ?? 0
  const last = all.find(({ id }) => id === cursor?.lastId)
  const rest = last ? sorted.filter((entry) => order(last, entry) < 0) : sorted.slice(start)
  const entries = rest.slice(0, pageSize)
  return {
    entries,
    cursor: {
      page: start + entries.length,
      lastId: entries.at(-1)?.id ?? cursor?.lastId,
      hasMore: rest.length > entries.length,
    },
  }
}
