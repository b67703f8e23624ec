/** The first row that reaches below an edge; rows stand in the order of their places. */
export function findRowInView({ children }: Element, edge: number) {
  let from = 0
  let to = children.length - 1
  while (from < to) {
    const middle = (from + to) >> 1
    if (children[middle]!.getBoundingClientRect().bottom > edge) to = middle
    else from = middle + 1
  }
  return children[from]
}
