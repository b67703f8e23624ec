/**
 * For fields that take no changes for a while, and are `inert` by now: they can't have the focus either, so what is around
 * them has it. Whoever was in one of them is there again by the returned function.
 */
export function leaveFields(fields: Element[]) {
  const { activeElement } = document
  const left = fields.some((each) => each.contains(activeElement)) ? (activeElement as HTMLElement) : null
  if (left) {
    // else a dialog around would choose one of its buttons
    const around = fields[0]!.parentElement!.closest<HTMLElement>('[tabindex]')
    if (around) around.focus({ preventScroll: true, focusVisible: false })
    else left.blur() // browsers do that only with the next frame, and take letters until then
  }

  const leadOn = (event: KeyboardEvent) => {
    const locked = fields.find((each) => each.isConnected && each.closest('[inert]'))
    if (!locked) return window.removeEventListener('keydown', leadOn, { capture: true })
    const isAround = () => (event.target as Element).contains(locked)
    if (event.key === ' ' && isAround()) event.preventDefault() // between words that are typed on, the page would scroll
    // else a dialog would lead into the fields, and so nowhere
    if (event.key === 'Tab' && !event.shiftKey && isAround()) event.stopPropagation()
  }
  window.addEventListener('keydown', leadOn, { capture: true })
  return () => {
    if (document.activeElement?.contains(left)) left?.focus({ preventScroll: true })
  }
}
