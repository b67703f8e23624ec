/**
 * Stored mentions and tags have blanks around their word. Browsers drop those in front when somebody types before one;
 * those behind tell what they were.
 */
export function repairChips(area: HTMLElement) {
  for (const { firstChild } of area.getElementsByClassName('fr-tribute')) {
    if (!(firstChild instanceof Text)) continue
    const [, behind] = /^[@#]\S*(\n\t+)$/.exec(firstChild.data) ?? []
    if (behind) firstChild.insertData(0, `${behind}\t`)
  }
}
