/**
 * Runs at once, or else after the press of the mouse that is under way. For what changes the page when a field is left: what
 * moves beneath a press loses its click.
 */
export function afterPress(run: () => void) {
  if (!document.querySelector(':active')) return run()
  window.addEventListener('mouseup', () => setTimeout(run), { once: true })
}
