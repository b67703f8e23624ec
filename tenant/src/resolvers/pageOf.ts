interface Wanted {
  pageSize?: number
  cursor?: { page?: number }
}

/** One page of a list, and the cursor with which the client asks for the next one. */
export function pageOf<Entry extends { id: unknown }>(list: Entry[], { pageSize = 30, cursor }: Wanted) {
  const page = cursor?.page ?? 0
  const end = (page + 1) * pageSize
  const entries = list.slice(page * pageSize, end)
  return { entries, cursor: { page: page + 1, lastId: entries.at(-1)?.id, hasMore: list.length > end } }
}
