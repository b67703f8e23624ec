/**
 * Runs in a moment, or else after the press of the mouse that is under way. For what changes the page when a field is left:
 * what moves beneath a press loses its click.
 */
export function afterPress(run: () => void) {
  // Firefox says what is pressed only once the field has been left.
  setTimeout(() => {
    if (!document.querySelector(':active')) return run()
    window.addEventListener('mouseup', () => setTimeout(run), { once: true })
  })
}
