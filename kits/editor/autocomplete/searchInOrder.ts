/** Searches by a typed text. An older answer never replaces a newer one, and a failed search changes nothing. */
export function searchInOrder<Found>(
  search: (text: string) => Promise<Found | undefined>,
  show: (found: Found) => void,
) {
  let asked = 0
  let shown = 0
  return async (text: string) => {
    const turn = ++asked
    const found = await search(text).catch(() => undefined)
    if (found === undefined || turn < shown) return
    shown = turn
    show(found)
  }
}
