import { createContext, useContext, useEffect } from 'react'
import { useLatest } from './useLatest'

/**
 * Fields report what is typed once typing pauses. Whoever needs every word at once sets up this collection around them,
 * and has all of them report.
 */
export const HeldBack = createContext<Set<() => unknown> | null>(null)

/** `report` hands over at once what the field still holds back. Where that can't be, it returns an error with the reason. */
export function useHeldBack(report: () => unknown) {
  const all = useContext(HeldBack)
  const latest = useLatest(report)
  useEffect(() => {
    const reportLatest = () => latest.current()
    all?.add(reportLatest)
    return () => void all?.delete(reportLatest)
  }, [all, latest])
}

/** Why a field has nothing to hand over, though it shows something: that can't be read, or sent. */
export class UnreadableField extends Error {
  constructor(
    message: string,
    readonly field: HTMLElement,
  ) {
    super(message)
  }

  /** It has not gone, nor does it stand on another step of a wizard. */
  isWithinReach() {
    return this.field.isConnected && !this.field.closest('[inert]')
  }

  /** Leads there, also from another tab: the panel of the field's own one shows first. */
  focus() {
    const panel = this.field.closest('[role=tabpanel][hidden]')
    if (!panel) return this.field.focus()
    const watch = new MutationObserver(() => {
      watch.disconnect()
      this.field.focus()
    })
    watch.observe(panel, { attributeFilter: ['hidden'] })
    document.getElementById(panel.getAttribute('aria-labelledby')!)?.click()
  }
}

/** Has all fields of a collection report, and gives their answers. */
export const askFields = (fields: Set<() => unknown> | null) => [...(fields ?? [])].map((report) => report())

/** Whoever saves or publishes asks before: else the value from before would go out in place of what the field shows. */
export const findUnreadable = (fields: Set<() => unknown> | null) =>
  askFields(fields).find((answer) => answer instanceof UnreadableField)

/**
 * Fields may still be at work on what was entered, such as a file, or a name whose answer is to come. Waits for that, and
 * for what begins meanwhile. Fails where one can't hand it over, as with an `UnreadableField`.
 */
export async function waitForFields(ask: () => unknown[]) {
  const ended = new Set<unknown>()
  for (;;) {
    const running = ask().filter((answer) => answer instanceof Promise && !ended.has(answer))
    if (!running.length) return
    await Promise.all(running)
    for (const work of running) ended.add(work)
  }
}
