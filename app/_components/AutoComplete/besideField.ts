/** In px: between a list and the window's edge, and what is enough for a list below its field. */
const GAP = 8
const ENOUGH = 240

/** What the library that places the list hands over. */
interface Placing {
  state: { elements: { reference: Element; popper: HTMLElement }; placement: string; reset: boolean }
  instance: { update: () => unknown }
}

/**
 * Lays the list below its field, or above where there is little room below, and makes it no higher than the room there.
 * Its own height doesn't count: while somebody types, a list that gets shorter would jump to the other side.
 */
export const besideField = {
  name: 'besideField',
  enabled: true,
  phase: 'main',
  fn({ state }: Placing) {
    const { reference, popper } = state.elements
    const field = reference.getBoundingClientRect()
    const { offsetTop: start, height } = window.visualViewport ?? { offsetTop: 0, height: window.innerHeight }
    const headerEnd = reference.closest('main')?.getBoundingClientRect().top ?? 0 // it lies over all but dialogs
    const above = field.top - Math.max(start, headerEnd) - GAP
    const below = start + height - field.bottom - GAP
    const isBelow = below >= Math.min(ENOUGH, above)
    popper.style.setProperty('--room-for-list', `${Math.max(0, isBelow ? below : above)}px`)
    const placement = isBelow ? 'bottom-start' : 'top-start'
    if (state.placement === placement) return
    state.placement = placement
    state.reset = true
  },
  effect({ instance }: Placing) {
    const { visualViewport } = window
    // a phone's keyboard takes room without a change of the window
    visualViewport?.addEventListener('resize', instance.update)
    return () => visualViewport?.removeEventListener('resize', instance.update)
  },
}
