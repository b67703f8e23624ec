/** Of a picker that still looks for whom Enter has named there. */
const LOOKING = 'input[role=combobox][aria-busy]'
/** By such fields, when it is known. It fails where the name may mean several, or nobody. */
export const searches = new WeakMap<Element, Promise<void>>()

/**
 * Waits until a picker within an element knows whom Enter has named. Where that can't be known, it resolves with `false`, and
 * leads back there: the list tells.
 */
export async function untilNamed(around: Element) {
  const field = around.querySelector<HTMLInputElement>(LOOKING)
  try {
    await (field && searches.get(field))
    return true
  } catch {
    field!.focus()
    return false
  }
}

/**
 * For buttons that end a dialog: one that is pressed while a picker beside them looks for a name would do without it. So the
 * press counts once the name is known. Whoever cancels doesn't wait.
 */
export function holdPress(buttons: Element) {
  const hold = async (event: Event) => {
    const button = (event.target as Element).closest<HTMLElement>('button:not(.tertiary)')
    const fields = buttons.parentElement!
    if (!button || !fields.querySelector(LOOKING)) return
    event.stopPropagation()
    event.preventDefault()
    if (await untilNamed(fields)) button.click()
  }
  buttons.addEventListener('click', hold, true)
  return () => buttons.removeEventListener('click', hold, true)
}
