import { leaveFields } from 'kits/react-tools/leaveFields'

const CONTROLS = 'input, textarea, [contenteditable]'

/** Has these take no changes. They look like it, if that lasts. */
function lock(fields: Element[]) {
  const pales = fields.map((field) => {
    field.toggleAttribute('inert', true)
    return field.animate?.({ opacity: 0.5 }, { delay: 300, duration: 150, fill: 'forwards' })
  })
  const comeBack = leaveFields(fields)
  return {
    unlock() {
      for (const field of fields) field.removeAttribute('inert')
      for (const pale of pales) pale?.cancel()
    },
    comeBack,
  }
}

/**
 * For buttons that end a dialog: while one of them works, the fields beside them take no changes. Those would go with the
 * dialog, which closes with the answer. Returns what ends that.
 */
export function lockFieldsBeside(buttons: Element) {
  let locked: ReturnType<typeof lock> | undefined
  const findFields = () =>
    [...buttons.parentElement!.children].filter(
      (each) =>
        each !== buttons && !each.hasAttribute('inert') && (each.matches(CONTROLS) || each.querySelector(CONTROLS)),
    )
  const follow = () => {
    const isBusy = !!buttons.querySelector('[aria-busy]')
    if (isBusy) locked ??= lock(findFields())
    else if (locked) {
      locked.unlock()
      locked.comeBack()
      locked = undefined
    }
  }
  const watch = new MutationObserver(follow)
  watch.observe(buttons, { subtree: true, childList: true, attributeFilter: ['aria-busy'] })
  return () => {
    watch.disconnect()
    locked?.unlock()
  }
}
