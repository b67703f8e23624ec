export interface Size {
  width: number
  height: number
}

/** The largest box of a ratio of width to height of which `count` fit into the area as a grid. */
export function fitBoxes(area: Size, count: number, boxAspectRatio: number): Size {
  let width = 0
  for (let columns = 1; columns <= count; columns++) {
    const rows = Math.ceil(count / columns)
    width = Math.max(width, Math.min(area.width / columns, (area.height / rows) * boxAspectRatio))
  }
  return { width, height: width / boxAspectRatio }
}
