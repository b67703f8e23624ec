export interface Move {
  element: HTMLElement
  /** From where the element was seen to where it stands now, in px; absent for a new one, which appears. */
  way?: number
}

/** Lets elements glide to where they stand. Their style sheet has transitions for `translate` and `opacity`. */
export function glide(moves: Move[]) {
  for (const { element, way } of moves) {
    element.style.transition = 'none'
    if (way === undefined) element.style.opacity = '0'
    else element.style.translate = `0 ${way}px`
  }
  moves[0]?.element.getBoundingClientRect() // the browser takes note of where they start
  for (const { element } of moves) element.style.transition = element.style.opacity = element.style.translate = ''
}
