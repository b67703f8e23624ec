import { closest } from './caret'

/** What a text holds for its readers must neither send anything nor lead away while it is written. */
export function keepToItself(area: HTMLElement) {
  area.addEventListener('submit', (event) => event.preventDefault(), true)
  // Browsers leave the links of an editor alone, but not those in drawings, or where nothing can be written.
  area.addEventListener('click', (event) => closest(event.target as Node, 'a, area') && event.preventDefault(), true)
}
