interface Row {
  key: string
}

/** Where a row of an older list stands now; one that has gone is replaced by the next that is still there. */
export function placeNow(oldRows: Row[], place: number, rows: Row[]): number | undefined {
  const places = new Map(rows.map(({ key }, index) => [key, index]))
  for (const { key } of oldRows.slice(place)) if (places.has(key)) return places.get(key)
  return undefined
}
