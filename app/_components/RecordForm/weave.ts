/** The entries in their order; what only `others` have stands behind the same one as there. */
export function weave<Item extends { id: number | string }>(entries: Item[], others: Item[]) {
  const all = [...entries]
  others.forEach((entry, at) => {
    if (all.some(({ id }) => id === entry.id)) return
    all.splice(all.findIndex(({ id }) => id === others[at - 1]?.id) + 1, 0, entry)
  })
  return all
}
