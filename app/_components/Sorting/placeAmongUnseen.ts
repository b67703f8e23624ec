interface Place<Entry> {
  idOf: (entry: Entry) => string
  isSeen: (id: string) => boolean
}

/**
 * Puts entries that were arranged by somebody who doesn't see them all among the others: those belong to members of other
 * groups, and stay where they are.
 */
export function placeAmongUnseen<Entry>(arranged: Entry[], before: Entry[], { idOf, isSeen }: Place<Entry>) {
  const rest = [...arranged]
  const isArranged = new Set(arranged.map(idOf))
  const places = before.filter((entry) => !isSeen(idOf(entry)) || isArranged.has(idOf(entry)))
  return [...places.flatMap((entry) => (isSeen(idOf(entry)) ? (rest.shift() ?? []) : entry)), ...rest]
}
