import { differentPart } from '../differentPart'

/** Stored mentions and tags have blanks around their word. Browsers drop some when somebody types beside one. */
export function keepChips(area: HTMLElement) {
  let texts = new WeakMap<Element, string>()
  const repair = () => {
    for (const chip of area.getElementsByClassName('fr-tribute')) {
      const text = chip.firstChild
      if (!(text instanceof Text)) continue
      const before = texts.get(chip)
      if (before?.trim() === text.data.trim()) {
        const { from, to, insert } = differentPart(text.data, before)
        text.replaceData(from, to - from, insert)
      }
      texts.set(chip, text.data)
    }
  }
  return {
    /** The text is another one, and right as it is. */
    renew() {
      texts = new WeakMap()
      repair()
    },
    repair,
  }
}
